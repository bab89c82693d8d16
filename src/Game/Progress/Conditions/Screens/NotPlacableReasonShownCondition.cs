/*
 * Counts messages, not reasons: one that shows several reasons adds 1 if Reason is among them, and
 * nothing otherwise.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Input.Placing;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>The player has been told why something can't be placed.</summary>
public class NotPlacableReasonShownCondition : MessageCountCondition<NotPlacableReasonsShownMessage>
{
    [TypeConverter(typeof(NotPlacableReasonConverter))]
    public string? Reason { get; set; }

    protected override bool Counts(NotPlacableReasonsShownMessage message) => message.Reasons.Any(shown => shown.Reason == Reason);
}
