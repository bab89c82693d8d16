using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest has a gift.</summary>
public class CollectGiftPin() : SweepPin<CollectGiftControl>(Icons.NPC_GIFT);
