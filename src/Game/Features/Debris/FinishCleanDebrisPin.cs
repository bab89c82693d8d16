using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>A layer of debris is ready to go.</summary>
public class FinishCleanDebrisPin() : SweepPin<FinishCleanDebrisControl>(Icons.DEBRIS);
