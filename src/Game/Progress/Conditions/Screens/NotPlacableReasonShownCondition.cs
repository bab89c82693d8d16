using Halvorn.Fennic.Input.Placing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>The player has been told why something can't be placed.</summary>
public class NotPlacableReasonShownCondition : MessageCountCondition<NotPlacableReasonsShownMessage>
{
    [JsonProperty("reason")]
    public string? Reason { get; set; }

    protected override bool Counts(NotPlacableReasonsShownMessage message) => message.Reasons.Any(shown => shown.Reason == Reason);
}
