/*
 * Fills a widget from a list of desires of one kind: the first stands for all and gives icon,
 * title and tooltip, while the length of the list gives the number. A click hands that first
 * desire to the VisitorInfoNotification above, if there is one.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>Shows how many visitors have a kind of desire.</summary>
public sealed class VisitorDesireViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public Image? DesireIcon;
    public Text? DesireCount, DesireTitle;

    /// <summary>All of one kind. Without any it is hidden.</summary>
    public IReadOnlyList<VOVisitorDesire>? Desires
    {
        get;
        set
        {
            field = value;
            // Must come after the field is set, because First reads it through Desires.
            Object.ActiveSelf = First is not null;
            // An empty or missing list ends here, so value cannot be null below.
            if (First?.Template.DesireType is not { } type) return;
            DesireIcon?.ShowIcon(type.GetIconName());
            DesireCount?.Content = $"{value!.Count}";
            DesireTitle?.Content = type.GetName();
        }
    }

    public string? ToolTipTitle => First is { } desire
        ? Loca.Get("tt_popup_visitor_info_desire", "amount", $"{Desires!.Count}", "desireType", desire.Template.DesireType.GetName())
        : null;

    public string? ToolTipText => "";

    private VOVisitorDesire? First => Desires is [var first, ..] ? first : null;

    [Operation]
    public void OnClick()
    {
        if (First is { } desire) Object.FindAbove<VisitorInfoNotification>()?.DesireClicked(desire);
    }
}
