/*
 * Fills one page of a tip whenever Step is set. Name and position come from the step's Parent and
 * StepIndex, so VOTip.Initialize must have run before.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Shows a page of a tip.</summary>
public class TipViewModel : Component
{
    public Image Image = null!;
    public Text Name = null!, Description = null!, StepPositionText = null!;

    public VOTipStep? Step
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            Image.ShowIcon(value.Image, IconUtils.GetTipIcon(value.Image));
            (Name.Content, Description.Content) = (value.Parent.Name, value.Description);
            // A tip with a single page shows no number; with three pages they read 1, 2 and 3.
            StepPositionText.Content = value.Parent.Steps.Count > 1 ? $"{value.StepIndex}" : "";
        }
    }
}
