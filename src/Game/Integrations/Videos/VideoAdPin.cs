using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Offers a daily video, or counts down to the next one as the pin of a chest does.</summary>
public class VideoAdPin : TreasureChestPin;
