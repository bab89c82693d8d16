using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.FadingTexts;
using Halvorn.Fennic.Ui.Kit.Menus;

namespace Halvorn.Gallery.Kit;

/// <summary>Opens its menus again when one of their buttons is clicked, and says so.</summary>
public sealed class MenusView : ViewModelBehavior
{
    public List<RingLayoutGroup> Rings = [];

    protected override void LateInit() => OnButtonClicked();

    [Operation]
    public void OnButtonClicked()
    {
        foreach (var ring in Rings) ring.DoRingAnimation();
        var words = World.System<Wording>();
        Bus.Publish(new ShowFadingTextMessage(this, words["menus_task"], 1.5f, 0.5f, FadingTextSortLayer.Ingame));
        Bus.Publish(new ShowFadingTextMessage(this, typeof(FadingTextCheckmark), words["menus_done"], 5, 0.5f, FadingTextSortLayer.Ingame, "icon_bestaetigen"));
        Bus.Publish(new ShowFadingTextMessage(this, typeof(FadingTextDynamic), words["menus_hired"], 0.5f, 2, FadingTextSortLayer.Overlay, "icon_employee"));
    }
}
