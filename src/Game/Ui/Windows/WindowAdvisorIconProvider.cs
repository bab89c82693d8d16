using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>Shows the advisor of the player's own park in a window, also while he visits somebody.</summary>
public sealed class WindowAdvisorIconProvider : ViewModelBehavior
{
    public Image Advisor = null!;

    public void UpdateImage()
    {
        if (Services.GetService<IInstanceManager>().Own?.ParkManager.ParkData is not { } park) return;
        var own = $"icon_advisor_{park.TemplateId}";
        Advisor.ShowIcon(IconUtils.HasIcon(own) ? own : Icons.ADVISOR_SMALL);
    }

    protected override void Init()
    {
        base.Init();
        UpdateImage();
    }
}
