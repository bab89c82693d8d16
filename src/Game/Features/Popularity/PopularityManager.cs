using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Popularity;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>Adds up the popularity of the player's park when he enters it, and from then on follows each change.</summary>
public sealed class PopularityManager(IMessageBus messageBus, IInstanceManager instances)
    : InitializableService(messageBus), IPopularityManager, ITemplateRequester
{
    /// <summary>So much the number of visitors has to grow before it is news.</summary>
    private const float Noticeable = 1.2f;

    private List<VOPopularityLevelTemplate> levels = [];

    /// <summary>The visitors that the player knows of: those told last, or all that his park draws when nobody in it is in need.</summary>
    private int known;

    public IPopularityLevel? PopularityLevel { get; private set; }

    public IPopularityLevel CalcLevel(long popularity)
    {
        var level = Attraction.Visitors(levels, popularity);
        return new VOPopularityLevel(level, popularity, NeededFor(level), NeededFor(level + 1));

        long NeededFor(int visitors)
        {
            foreach (var step in levels)
                if (step.Level == visitors) return step.NeededPopularity;
            return 0;
        }
    }

    public long GetPopularityForInstance(Instance instance, bool ignoreNeed) => PopularityOf.Park(instance.EntityManager, ignoreNeed);

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOPopularityLevelTemplate>>((set, _) => levels = set, "park", "getPopularityTemplates");

    protected override void InitializeSelf()
    {
        IsInitializedSelf = true;
        On<ParkMessage>(OnPark);
        On<ParkSwitchedMessage>(OnParkSwitched);
        On<GameEntityBuiltMessage>(OnBuilt);
        On<GameEntityMovedMessage>(OnMoved);
        On<EntityRemovingMessage>(OnRemoving);
        On<EnclosureNeedChangedMessage>(OnEnclosureNeed);
        On<WaterNeedChangedMessage>(OnWaterNeed);
        On<EntityPopularityChangedMessage>(message => Add(message.NewPopularity - message.OldPopularity));
        On<EntranceConnectionChangedMessage>(OnConnection);

        void On<T>(Action<T> handler) where T : class, IMessage => AddSubscribtionForCleanup(Bus.Subscribe(handler));
    }

    protected override void DeInitializeSelf() => PopularityLevel = null;

    private void OnPark(ParkMessage message)
    {
        if (PopularityLevel is null) Enter(parkSwitched: false);
    }

    /// <summary>Also on the way back from a friend, for that may lead to another of the player's parks.</summary>
    private void OnParkSwitched(ParkSwitchedMessage message)
    {
        if (message.IsOwn) Enter(parkSwitched: true);
    }

    private void Enter(bool parkSwitched)
    {
        known = CalcLevel(GetPopularityForInstance(instances.Own, ignoreNeed: true)).CurrentLevel;
        RecalcPopularity(parkSwitched);
    }

    private void OnBuilt(GameEntityBuiltMessage message)
    {
        var thing = message.GameEntity;
        if (BaseParkManager.InRehab || !PopularityOf.IsReached(thing) || PopularityOf.Object(thing) is not (not 0 and var amount)) return;

        // What it adds to an enclosure depends on what that is in need of.
        if (PopularityOf.IsInEnclosure(thing)) RecalcPopularity(parkSwitched: false);
        else Add(amount);
        var from = WorldGUIUtils.World2UIPosition(thing.Spatial.Cell.CenterWorldPos(), "UI_Ingame");
        Bus.Publish(new EffectMessage(this, new CollectEffect(
            IconUtils.GetIcon("icon_besucher4"), from, PopularityWidget.POP_DROP_LOCATION, amount, true, "DroppedResourceEffect")));
    }

    private void OnMoved(GameEntityMovedMessage message)
    {
        if (!BaseParkManager.InRehab && PopularityOf.IsInEnclosure(message.GameEntity)) RecalcPopularity(parkSwitched: false);
    }

    /// <summary>Of several that leave together, the last has them all counted.</summary>
    private void OnRemoving(EntityRemovingMessage message)
    {
        if (BaseParkManager.InRehab || PopularityLevel is null || !message.RecalcPopularity) return;
        RecalcLevel(PopularityOf.Park(instances.Own.EntityManager, ignoreNeed: false, message.Entity));
    }

    /// <summary>However many needs an enclosure has, it loses only once. Those of patients cost nothing.</summary>
    private void OnEnclosureNeed(EnclosureNeedChangedMessage message)
    {
        var enclosure = message.Enclosure.Owner;
        if (BaseParkManager.InRehab || !message.ChangePopularity || !PopularityOf.IsReached(enclosure)) return;
        if (enclosure.GetModules<INeedModule>().Any(need => need.NeedActive && need.NeedType != message.NeedType)) return;

        Add(PopularityOf.Need(enclosure) * (message.NeedActive ? -1 : 1));
    }

    private void OnWaterNeed(WaterNeedChangedMessage message)
    {
        var plant = message.Decoration.Owner;
        if (PopularityOf.IsReached(plant)) Add(PopularityOf.Need(plant) * (message.NeedActive ? -1 : 1));
    }

    private void OnConnection(EntranceConnectionChangedMessage message)
    {
        if (PopularityOf.Thing(message.Entity) is not 0 and var amount) Add(message.Connector.ConnectedToEntrance ? amount : -amount);
    }

    /// <summary>What happens while a park is being filled is part of the sum that follows.</summary>
    private void Add(int amount)
    {
        if (PopularityLevel is { } level) RecalcLevel(level.Popularity + amount);
    }

    private void RecalcPopularity(bool parkSwitched) =>
        RecalcLevel(GetPopularityForInstance(instances.Own, ignoreNeed: false), parkSwitched);

    private void RecalcLevel(long popularity, bool parkSwitched = false)
    {
        var (before, now) = (PopularityLevel?.CurrentLevel ?? 0, CalcLevel(popularity));
        PopularityLevel = now;
        Bus.Publish(new PopularityChangedMessage(this, now, isOwnPark: true, parkSwitched));
        if (BaseParkManager.InRehab || parkSwitched || before < 1 || now.CurrentLevel < known * Noticeable) return;
        known = now.CurrentLevel;
        // Nobody comes before the gates are open.
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Visitors)
            || ServiceLocator.GetService<ISettingsManager>().Settings.PopupNotificationFilterLevel.HasFlag(NotificationFilter.NewVisitor))
            return;

        Bus.Show(new ShowPopupMessage(this, typeof(NewVisitorNotification), null, new NewVisitorNotificationData
        {
            Content = Loca.Get("popup_new_visitor_text", "visitors", $"{now.CurrentLevel}"),
        }));
    }
}
