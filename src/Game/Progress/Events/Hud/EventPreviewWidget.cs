using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>Has a button over the park for each of the player's events. In the Animal Hospital only what is of use there is shown.</summary>
public sealed class EventPreviewWidget : ViewModelBehavior
{
    public SceneObject ButtonContainer = null!;

    /// <summary>The first one for a type counts.</summary>
    public List<EventButtonTypeLayoutPair> EventButtonConfig { get; } = [];

    protected override void Init()
    {
        base.Init();
        ListenTo<EventsChangedMessage>(message => Refresh(message.EventManager));
        // After the login the events are there before this hears of any.
        ListenTo<CompleteParkHandledMessage>(_ => Refresh(Services.GetService<IEventManager>()));
        Refresh(Services.GetService<IEventManager>());
    }

    private void Refresh(IEventManager events)
    {
        foreach (var old in ButtonContainer.Children.ToArray()) old.Destroy();
        foreach (var joined in events.CurrentEvents)
        {
            if (joined.Template is not { } template || BaseParkManager.InRehab && !IsOfUseInRehab(template)) continue;
            if (EventButtonConfig.Find(config => config.Type == template.EventButtonType)?.Layout is not { } layout) continue;
            layout.Create(ButtonContainer).FindBelow<AbstractEventButton>(hidden: true)!.UserEvent = joined;
        }
    }

    private static bool IsOfUseInRehab(IEventTemplate template)
    {
        if (template is AddBreedingChanceEvent or BreedingEvent) return false;
        if (template is XpEvent xp && !xp.GetXpBoniOfType<AnimalNeedXpBonus>().Any(static bonus => bonus.EnclosureType is null or EnclosureType.Rehab))
            return false;
        Log.Info($"Allowing to display event of type {template.GetType().Name} in rehab Station");
        return true;
    }
}
