namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player pays instead of playing with the animals of an enclosure.</summary>
public class AcceleratePlayingRequest(EnclosureNeedPlayModule module) : AccelerateEnclosureNeedRequest(module)
{
    public override string CommandName => "acceleratePlaying";
}
