/*
 * Plays the ring animation and publishes three fading texts, first in LateInit and then on each
 * click.
 */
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
        // The delays, not the order of the calls, set the sequence: hired after 0.5, task after
        // 1.5 and done after 5.
        Tell(typeof(FadingText), "menus_task", 1.5f, 0.5f, FadingTextSortLayer.Ingame);
        Tell(typeof(FadingTextCheckmark), "menus_done", 5, 0.5f, FadingTextSortLayer.Ingame);
        Tell(typeof(FadingTextDynamic), "menus_hired", 0.5f, 2, FadingTextSortLayer.Overlay);
    }

    /// <summary>
    /// Looks up the words here, so the message carries finished text and not the key.
    /// </summary>
    private void Tell(Type kind, string key, float delay, float duration, FadingTextSortLayer layer) =>
        Bus.Publish(new ShowFadingTextMessage(this, kind, World.System<Wording>()[key], delay, duration, layer, "icon_employee"));
}
