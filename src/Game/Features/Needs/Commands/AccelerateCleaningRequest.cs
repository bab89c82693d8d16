namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player pays instead of cleaning an enclosure.</summary>
public class AccelerateCleaningRequest(EnclosureNeedCareModule module) : AccelerateEnclosureNeedRequest(module)
{
    public override string CommandName => "accelerateCleaning";
}
