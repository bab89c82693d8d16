/*
 * Adds 1 for each closed popup whose class name is exactly popup_type; upper and lower case
 * matter, and null matches none.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>A popup of one class has closed.</summary>
public class PopupClosedCondition : MessageCountCondition<PopupClosedMessage>
{
    [TypeConverter(typeof(PopupTypeConverter))]
    public string? popup_type { get; set; }

    protected override bool Counts(PopupClosedMessage message) => message.PopupType.Name == popup_type;
}
