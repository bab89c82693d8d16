/*
 * Leads one thing in the park through its upgrades. The list of upgrades is shared with the
 * thing's record, and the first unfinished entry with a template is the running one; pins, button,
 * price and countdown all derive from it. StartUpgrade adds such an entry by way of a paid
 * request, time or AccelerateUpgrade makes it due, and Finish closes it with a command.
 * UpdateSimulation then brings the pins and the look of the entity into line, so it has to run
 * after each change. The owner must be set before that, as the entity's renderer is used.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Upgrades.Views;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Upgrades;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>Offers the next stage of its entity, counts down while that is built, and lets the player open it or pay not to wait.</summary>
public class UpgradeModule
    : IGameEntityModule, ISimulationListener, IPinActionHandler, IEntityClickedModule, IContextMenuProvider, IContextMenuButtonProvider,
        IGameEntityStateListener, IPushNotificationProvider, IVisualStateProvider
{
    protected const string UpgradeIcon = "icon_level_aufstieg";
    private const string AccelerateIcon = "icon_fast_forward", UpgradingState = "upgrading";
    private const float ButtonPriority = 5;

    private readonly PinConfig availablePin = new("availableUpgrade", PinBaseType.OrangePin) { IconName = UpgradeIcon, Depth = -1 };

    /// <summary>A full till doesn't hide that the work is done.</summary>
    private readonly PinConfig finishPin = new("finishUpgrade", PinBaseType.GreenPin)
        { IconName = "icon_bestaetigen", Depth = 3, Sorting = PinSorting.High };

    private readonly PinConfig acceleratePin = new("accelerateUpgrade", PinBaseType.AccelerationPin)
        { IconName = AccelerateIcon, Depth = -1, Sorting = PinSorting.High };

    /// <summary>
    /// Kept from OnEntityStateChanged, so that UpdateSimulation can hide the offer while the entity
    /// is being placed.
    /// </summary>
    private GameEntityState state = GameEntityState.Default;
    /// <summary>
    /// Whether the next stage may be offered by a pin. Closing the question about a stage clears
    /// it, and finishing an upgrade by its pin sets it again.
    /// </summary>
    private bool showUpgradePin;

    /// <param name="upgradeTargetType">One of the two names in <see cref="Stages"/>.</param>
    /// <param name="templates">All of its stages.</param>
    /// <param name="upgrades">The very list of the thing's record.</param>
    /// <param name="upgradeTarget">What is upgraded.</param>
    /// <param name="bus">Hears of it.</param>
    /// <param name="showUpgradePin">A pin offers the next stage, until the player has looked at that.</param>
    public UpgradeModule(
        string upgradeTargetType, IReadOnlyList<VOUpgradeTemplate> templates, List<VOUpgrade> upgrades, IUpgradable upgradeTarget,
        IMessageBus bus, bool showUpgradePin)
    {
        (UpgradeTargetType, Templates, CurrentUpgrades, UpgradeTarget, Bus) = (upgradeTargetType, templates, upgrades, upgradeTarget, bus);
        this.showUpgradePin = showUpgradePin;
        // Must happen before the owner is set, because the notification scheduled then needs the
        // running upgrade, which is found only with its template.
        BindTemplates();
    }

    public virtual event VisualStateChangedEvent? OnStateChanged;

    public virtual GameEntity Owner
    {
        get;
        // Thing is looked up through Owner, so the field is set first, and nothing is scheduled
        // when the owner is taken away.
        set
        {
            field = value;
            if (value is not null) ScheduleNotification();
        }
    } = null!;

    public string UpgradeTargetType { get; }
    public IReadOnlyList<VOUpgradeTemplate> Templates { get; }
    public IUpgradable UpgradeTarget { get; }

    /// <summary>The finished ones too.</summary>
    public List<VOUpgrade> CurrentUpgrades { get; }

    public int CurrentStage => UpgradeTarget.UpgradeStage;
    public EpochTime? CompletionTime => GetCurrentUpgrade()?.CompletionTime;

    /// <summary>Of the running upgrade; 0 without one.</summary>
    public long RemainingSeconds =>
        GetCurrentUpgrade() is { } running ? running.CompletionTime?.GetRemainingSeconds() ?? running.Template!.UpgradeDuration : 0;

    /// <summary>From 0 to 1; none unless an upgrade runs.</summary>
    public float? Progress =>
        GetCurrentUpgrade()?.Template is { } stage ? 1 - Math.Min(1, RemainingSeconds / (float)Math.Max(1, stage.UpgradeDuration)) : null;

    /// <summary>
    /// Also true without an upgrade, because RemainingSeconds is 0 then.
    /// </summary>
    public virtual bool AvoidContextMenuWhenHandled => RemainingSeconds < 1;
    public virtual Type ContextMenu => typeof(UpgradeContextMenu);

    protected IMessageBus Bus { get; }

    /// <summary>What the texts of its popups are named after.</summary>
    protected virtual string? Kind => (UpgradeTarget as BuildingDataProvider)?.BuildingType?.TypeString;

    private static int PlayerLevel => ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();
    private static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;

    /// <summary>For each hour that is left.</summary>
    internal VOPrice FinishPrice
    {
        // Reckoned anew at each reading from the seconds left. The accelerating request reads it
        // again for its current prices, so a popup left open doesn't hold on to the first one.
        get
        {
            var hour = Payments.GetBuyOption(Stages.BuyOption);
            return new(BuildTimes.PriceToFinish(hour.Amount, RemainingSeconds), hour.Currency);
        }
    }

    /// <summary>
    /// Null without an owner or a pin module, hence the question marks wherever it is used.
    /// </summary>
    private PinModule? Pins => Owner?.GetModule<PinModule>();
    private ParkObjectDataProvider Thing => Owner.GetModule<ParkObjectDataProvider>()!;

    public bool IsUpgrading() => GetCurrentUpgrade() is not null;

    /// <summary>
    /// An upgrade whose template is gone counts as not running, so it doesn't block the next stage.
    /// </summary>
    public VOUpgrade? GetCurrentUpgrade() => CurrentUpgrades.Find(static upgrade => upgrade is { Finished: false, Template: not null });

    public VOUpgradeTemplate? GetNextPossibleUpgrade() => Stages.Next(Templates, CurrentStage, IsUpgrading());

    public bool NextUpgradeAllowed() => Stages.IsOpen(GetNextPossibleUpgrade(), PlayerLevel);

    /// <summary>It comes out of the warehouse with these. One that was under way begins again.</summary>
    public void OverrideUpgrades(IEnumerable<VOUpgrade> upgrades)
    {
        // Equal things lie in one stack, and each needs a list of its own.
        var copies = upgrades.Select(static upgrade => upgrade with { }).ToList();
        // The list is emptied and filled rather than replaced, since the thing's record holds the
        // same object. The copies had to be complete before this, or a caller passing this very
        // list would lose its entries.
        CurrentUpgrades.Clear();
        CurrentUpgrades.AddRange(copies);
        BindTemplates();
        // The whole duration counts from now: what had been built before the thing was put away is
        // not credited.
        if (GetCurrentUpgrade() is { } running) running.CompletionTime = new(EpochTime.NOW().ToLong() + running.Template!.UpgradeDuration);
        ScheduleNotification();
        Refresh();
    }

    /// <summary>Asks the player, and begins the stage if he agrees.</summary>
    public void StartUpgrade(VOUpgradeTemplate template, string title, string text)
    {
        // The request is made before the player answers, but nothing is added or paid until Start
        // runs.
        var request = new StartUpgradeRequest(this, template);
        request.ShowConfirmationPopup(title, text, _ => Start(), UpgradeIcon, onClose: () =>
        {
            // The player has seen the offer, so UpdateSimulation must not bring the pin back.
            showUpgradePin = false;
            Pins?.HidePin(availablePin);
        });

        void Start()
        {
            // If the payment fails, nothing has begun. After it the new entry is in the list, and
            // the notification and the pins can be derived from it.
            if (!Payments.ExecuteRequest(request)) return;
            Bus.Publish(new UpgradeChangedMessage(this, Owner));
            ScheduleNotification();
            UpdateSimulation();
        }
    }

    /// <summary>Offers to finish the running upgrade for a price. One that is due costs nothing, and is finished at once.</summary>
    public void AccelerateUpgrade()
    {
        // 0 seconds means either due or not upgrading at all, so the second check is needed before
        // Finish.
        if (RemainingSeconds < 1)
        {
            if (IsUpgrading()) Finish();
            return;
        }

        // The upgrade is remembered, because the popup may stay open while the simulation goes on.
        var (offered, request) = (GetCurrentUpgrade(), new AccelerateUpgradeRequest(FinishPrice, this));
        request.ShowConfirmationPopup(
            Loca.Get("popup_accelerate_title"), Loca.Get("popup_accelerate_upgrade_content"), _ => Accelerate(), AccelerateIcon);

        void Accelerate()
        {
            // Meanwhile the thing may have been put away, or the upgrade finished by its pin.
            if (Owner is null || !ReferenceEquals(offered, GetCurrentUpgrade())) return;
            // Otherwise it has come to its end while the player was asked, and costs nothing.
            if (RemainingSeconds > 0)
            {
                if (!Payments.ExecuteRequest(request)) return;
                Bus.Publish(new UpgradeChangedMessage(this, Owner));
            }
            // Reached after a payment, which has set the completion to now, or without one if the
            // time ran out by itself.
            Finish();
        }
    }

    public void OnUpgradeButtonClicked(ContextMenuButton button) => ShowUpgradePopup();

    public void OnLockedUpgradeButtonClicked(ContextMenuButton button) => ShowLockedPopup();

    public virtual void AdvanceSimulation(ParkState parkState) { }

    /// <summary>
    /// Derives the pins and the renderer's state from the running upgrade. It may be called as
    /// often as one likes, as it keeps no progress of its own.
    /// </summary>
    public virtual void UpdateSimulation()
    {
        if (IsUpgrading())
        {
            Owner.Renderer.State = UpgradingState;
            acceleratePin.Data = CompletionTime;
            // With 1 second left the player can still pay; with 0 the pin to finish takes its
            // place.
            var (shown, hidden) = RemainingSeconds < 1 ? (finishPin, acceleratePin) : (acceleratePin, finishPin);
            Pins?.HidePin(availablePin);
            Pins?.HidePin(hidden);
            Pins?.ShowPin(shown);
            return;
        }

        // Only its own state is taken back, so one that something else has set stays.
        if (Owner.Renderer.State == UpgradingState) Owner.Renderer.State = null;
        // The pin is left as it is here; the close handler in StartUpgrade is what hides it when
        // the offer has been seen.
        if (!showUpgradePin || !NextUpgradeAllowed()) return;
        if (UpgradeTarget.UnderConstruction || state == GameEntityState.Placing || Settings.HideUpgradePins) Pins?.HidePin(availablePin);
        else Pins?.ShowPin(availablePin);
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        // A click on the offer only asks. The finishing pin is checked once more, because Finish
        // needs a running upgrade and must not open one before its time.
        if (config == availablePin) ShowUpgradePopup();
        else if (config == acceleratePin) AccelerateUpgrade();
        else if (config == finishPin && IsUpgrading() && RemainingSeconds < 1)
        {
            Finish();
            // Set after Finish, whose own update still goes by the old value; a later
            // UpdateSimulation can then offer the following stage.
            showUpgradePin = true;
        }
    }

    public virtual bool EntityClicked(bool ownPark) => !ownPark;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // While the thing itself is being built, there is neither an upgrade to buy nor one to
        // hurry.
        if (UpgradeTarget.UnderConstruction) yield break;

        yield return GetCurrentUpgrade()?.Template is not { } running ? UpgradeButton() : new()
        {
            Icon = AccelerateIcon, ToolTip = Loca.Get("tooltip_accelerate"), MaxAmount = running.UpgradeDuration,
            RemainingSeconds = RemainingSeconds, ClickDelegate = _ => AccelerateUpgrade(),
        };
    }

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState) => state = newState;

    public virtual void CancelNotifications() =>
        ServiceLocator.GetService<IPushNotificationsManager>()?.CancelNotification(PushNotificationType.UpgradeFinished, Thing.Data.Id);

    /// <summary>The parts of a model that come with a stage are named by its number.</summary>
    public virtual bool HasVisualState(string flag) => int.TryParse(flag, out var stage) && CurrentStage >= stage;

    /// <summary>Tells the server which upgrade of which thing a command means.</summary>
    internal void Identify(string upgradeId, Dictionary<string, object?> data)
    {
        // The paid requests and the free commands share these keys, so a change here reaches all
        // of them.
        data.Add("instance_id", UpgradeTarget.Id);
        data.Add("upgrade_id", upgradeId);
        data.Add("upgrade_target_type", UpgradeTargetType);
    }

    /// <summary>Offers the next stage, or says why there is none.</summary>
    protected virtual void ShowUpgradePopup()
    {
        // Three ways out: no next stage, a stage the player's level doesn't open yet, or the
        // question whether to buy. The limit in the question is the sum over the stage's boni, so
        // 500 and 250 read as 750.
        if (GetNextPossibleUpgrade() is not { } next)
            Bus.Show(new ShowTextMessage(
                this, Loca.Get($"max_upgrades_reached_{Kind}_text"), Loca.Get($"max_upgrades_reached_{Kind}_title"), UpgradeIcon));
        else if (!NextUpgradeAllowed()) ShowLockedPopup();
        else
            StartUpgrade(next, Loca.Get($"confirm_upgrade_{Kind}_title"), Loca.Get(
                QuestionAbout(next), "limit", StringUtils.FormatNumber(next.UpgradeBoni.Sum(static b => b.AddedMoneyCap))));
    }

    /// <summary>The text that says what a stage brings.</summary>
    protected virtual string QuestionAbout(VOUpgradeTemplate next) => $"confirm_upgrade_{Kind}_text";

    protected void ShowLockedPopup() => Bus.Show(new ShowTextMessage(
        this, Loca.Get("popup_upgrade_locked_text", "level", $"{GetNextPossibleUpgrade()?.MinLevel}"),
        Loca.Get("popup_upgrade_locked_title"), "icon_lock_grey"));

    private ContextMenuButtonConfig UpgradeButton()
    {
        // Counts the stages open at the player's level, not all there are. If 3 of 5 are open and
        // the thing stands at 2, the button shows 2 of 3.
        var reachable = Templates.Count(static stage => Stages.IsOpen(stage, PlayerLevel));
        var button = new ContextMenuButtonConfig
        {
            Icon = UpgradeIcon, ToolTip = Loca.Get("tooltip_upgrade"), Priority = ButtonPriority,
            MaxAmount = reachable, CurrentAmount = CurrentStage, ClickDelegate = OnUpgradeButtonClicked,
        };
        // The normal button keeps OnUpgradeButtonClicked, and ShowUpgradePopup checks the level
        // itself, so a click there can still end in the locked popup.
        if (NextUpgradeAllowed() || reachable == CurrentStage || GetNextPossibleUpgrade() is not { } next)
            button.Color = UpgradeTarget.IsUpgradeDiscounted() ? ContextMenuButtonColor.Pink : ContextMenuButtonColor.Orange;
        else (button.RequiredLevel, button.ClickDelegate) = (next.MinLevel, OnLockedUpgradeButtonClicked);
        return button;
    }

    /// <summary>
    /// Callers make sure that an upgrade is running and due, or has been paid for, as neither is
    /// checked here.
    /// </summary>
    private void Finish()
    {
        // Both pins go before the command, because afterwards no upgrade runs, and
        // UpdateSimulation then looks after the offer pin only.
        Pins?.HidePin(acceleratePin);
        Pins?.HidePin(finishPin);
        new FinishUpgradeCommand(this, GetCurrentUpgrade()!).Execute();
        // A paid upgrade ends before its announced time, and the player shouldn't be told of it
        // later.
        CancelNotifications();
        Refresh();
    }

    /// <summary>
    /// The listeners are called last, so they find the renderer and the stage already up to date
    /// when they ask for HasVisualState.
    /// </summary>
    private void Refresh()
    {
        UpdateSimulation();
        OnStateChanged?.Invoke();
    }

    /// <summary>
    /// Matches by id. An upgrade without a match stays in the list with a null template and a
    /// warning in the log.
    /// </summary>
    private void BindTemplates()
    {
        foreach (var upgrade in CurrentUpgrades)
            if ((upgrade.Template = Templates.FirstOrDefault(stage => stage.Id == upgrade.UpgradeId)) is null)
                Log.Warning($"There is no upgrade \"{upgrade.UpgradeId}\" any more.");
    }

    private void ScheduleNotification()
    {
        // Without a running upgrade there is no time, and nothing is announced.
        if (CompletionTime is { } due)
            Thing.AnnounceEndOfWork("push_notification_upgrade_finished", PushNotificationType.UpgradeFinished, due);
    }
}
