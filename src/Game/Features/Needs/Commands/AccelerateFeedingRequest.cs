namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player pays instead of feeding the animals of an enclosure. They get the best food.</summary>
public class AccelerateFeedingRequest(EnclosureNeedFoodModule module) : AccelerateEnclosureNeedRequest(module)
{
    public override string CommandName => "accelerateFeeding";
}
