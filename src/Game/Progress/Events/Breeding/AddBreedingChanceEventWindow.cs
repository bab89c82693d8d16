/*
 * Shows the event's added chance in a text and offers a way to the nursery. The event comes from
 * the window action, which must be set before Init reads it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Tells how much better the chances of a breeding are.</summary>
public sealed class AddBreedingChanceEventWindow : EventWindow<AddBreedingChanceEventWindowAction>
{
    public Text BreedingInfo = null!;

    protected override AddBreedingChanceEvent Event => WindowAction!.CurrentEvent;

    /// <summary>
    /// Nursery closes this window before it opens its own, so it needs this window as the sender.
    /// </summary>
    [Operation]
    public void ShowBreeding() => Nursery.Show(this);

    protected override void Init()
    {
        base.Init();
        BreedingInfo.Content = Loca.Get("breeding_chance_bonus", "chance", $"{Event.Chance}");
    }
}
