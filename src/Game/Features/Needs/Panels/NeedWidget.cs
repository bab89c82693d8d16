using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>
/// The base of the panels with which the player meets a need by hand. While one shows it keeps the camera there and has a
/// <see cref="CareSession"/>; they end together. Its file uses "hud/parts/need-progress", and "hud/parts/need-item" for what is dragged.
/// </summary>
public abstract class NeedWidget : ToolPanel
{
    protected const float FinishDelay = 1;
    private const float HandInterval = 5, SlideTime = 0.25f;
    private const string XpIcon = "icon_level", XpFlight = "XPSparcleEffect";

    /// <summary>From the start of one flight to that of the next.</summary>
    private static readonly Vector2 XP_SPAWN_OFFSET = new(48, 0);

    private string? hint;
    private Routine? hand;

    public ProgressBar Progress = null!;
    public AmountLabel XpLabel = null!;
    public Element ButtonCancel = null!, ButtonFastForward = null!;
    public Image NeedIcon = null!;
    public Text Instruction = null!;

    /// <summary>Holds the items, if the panel has any.</summary>
    public Element? Hide;

    public virtual string AcceleratePopupTitleLocaKey => "popup_accelerate_title";
    public virtual string AcceleratePopupTextLocaKey => "popup_accelerate_need_text";

    public abstract NeedType NeedType { get; }

    /// <summary>None while it is hidden.</summary>
    public CareSession? Session { get; private set; }

    /// <summary>That of the last time it showed.</summary>
    protected EnclosureDataProvider? Enclosure { get; private set; }

    /// <summary>What is filled in place of feeding the animals. Then there is nothing to count or to speed up.</summary>
    protected FeedingTroughModule? Trough { get; set; }

    /// <summary>What the player has taken from it.</summary>
    protected NeedDragContainer? ActiveItem { get; private set; }

    /// <summary>The work is done, and it is about to close.</summary>
    protected bool Finishing { get; private set; }

    /// <summary>Called when the last experience has reached the label.</summary>
    protected Action? OnNeedFinishedCallback { get; set; }

    /// <summary>Whose experience it shows.</summary>
    protected abstract IEnumerable<AnimalDataProvider> Animals { get; }

    /// <summary>It closes when this ends, for a keeper or an object may be faster than the player. Asked in each frame.</summary>
    protected virtual bool IsWanted =>
        Trough is null ? Session?.Module is { Owner: not null, HasNeed: true } : Trough is { Owner: not null, Charges: < 1 };

    /// <summary>The text that says what to do with the pointer.</summary>
    protected virtual string InstructionKey => Trough is null ? $"need_panel_{NeedType.Key}" : "need_panel_trough";

    protected PriceOptionType Option => ActiveItem?.PriceOption ?? PriceOptionType.Free;

    private Vector2 XpDropLocation => WorldGUIUtils.Element2UIPosition(XpLabel.DropLocation);

    /// <summary>Heirs add to <see cref="OnShown"/> and <see cref="OnHidden"/>, which take turns whoever asks how often.</summary>
    public sealed override void ToggleVisible(bool visible)
    {
        Session?.End();
        if (!visible) return;
        if (Enclosure?.Owner is null || !Animals.Any())
        {
            Log.Info($"Nobody is there who could need {NeedType.Key}.");
            return;
        }

        // What the player had in his hand makes way for what this gives him.
        if (Services.GetService<DragDropManager>() is { IsDragging: true } drags) drags.InputManager.StopInputMode(InputModeStop.Cancel);
        foreach (var other in World.FindAll<NeedWidget>().ToList()) other.Session?.End();
        (Session, Finishing, ActiveItem) = (new CareSession(NeedType, Enclosure, GetModule()), false, null);
        Session.Ended += Close;
        // While the buttons are still there to hear it.
        Bus.Publish(new ToggleAdvisorButtonMessage(this));
        base.ToggleVisible(true);
        OnShown();
    }

    public virtual void SetEnclosure(EnclosureDataProvider? enclosure) => Enclosure = enclosure;

    [Operation]
    public virtual void OnCancel() => ToggleVisible(false);

    /// <summary>Asks the player whether he pays to have the need met at once.</summary>
    [Operation]
    public virtual void FastForwardButtonPressed()
    {
        if (Session is not { } session || Finishing) return;

        var request = CreateAccelerateRequest();
        Pause(true);
        request.ShowConfirmationPopup(
            Loca.Get(AcceleratePopupTitleLocaKey), Loca.Get(AcceleratePopupTextLocaKey), _ => Accelerate(), "icon_fast_forward",
            onClose: () =>
            {
                if (!session.IsOver) Pause(false);
            });

        void Accelerate()
        {
            if (session.IsOver || !Services.GetService<IPaymentManager>().ExecuteRequest(request)) return;
            PlayXpEffects(accelerated: true);
            session.End();
        }
    }

    /// <summary>The player has taken one of the buckets that <see cref="OfferFood"/> has put there.</summary>
    [Operation]
    public void FeedingStarted(FeedingBucket bucket) => ItemTaken(bucket);

    /// <summary>What one animal brings, with all bonuses.</summary>
    public virtual int GetXpGain(AnimalDataProvider? animal) => animal is null ? 0 : RewardOf([animal], Option).Total;

    public virtual int GetBaseXPSum() => RewardOf(Animals, Option).Plain;
    public virtual int GetXpGainSum() => RewardOf(Animals, Option).Total;
    public int GetMaxProgress() => GetXpGainSum();

    public abstract int GetProgress();

    /// <summary>The timer of the need.</summary>
    protected abstract NeedModule? GetModule();

    protected abstract BasePaymentRequest CreateAccelerateRequest();

    /// <summary>Counts one step of the work, for which experience flies from a place of the park to the label.</summary>
    protected abstract void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal);

    /// <summary>Brings the camera there.</summary>
    protected abstract void Focus();

    protected override void Init()
    {
        base.Init();
        ListenTo<ParkSwitchStartedMessage>(_ => ToggleVisible(false));
        ListenTo<TroughChargedMessage>(message =>
        {
            if (message.Trough == Trough) FinishAfterDelay(FinishDelay, playEffects: false);
        });
        OnNeedFinishedCallback = () =>
        {
            if (Finishing) Bus.Publish(new ToggleCursorVisibilityMesssage(this, false));
        };
    }

    protected override void DeInit()
    {
        base.DeInit();
        Session?.End();
    }

    protected virtual void OnShown()
    {
        NeedIcon.ShowIcon(VOAnimalNeed.GetIcon(NeedType));
        Instruction.Content = Loca.Get(InstructionKey);
        Progress.Object.ActiveSelf = XpLabel.Object.Parent!.ActiveSelf = ButtonFastForward.Object.ActiveSelf = Trough is null;
        Hide?.Object.ActiveSelf = true;
        SlideIn(Progress.Object.FindAbove<Panel>()!, new(0, -96, 0));
        if (Hide is not null) SlideIn(Hide, new(128, 0, 0));

        Bus.Publish(new HideAllWindowsMessage(this));
        Focus();
    }

    protected virtual void OnHidden()
    {
        StopOffering();
        Bus.Publish(new UnfocusMessage(this));
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT, 0.7f));
    }

    /// <summary>The player is being asked something, or goes on.</summary>
    protected virtual void Pause(bool paused) => Bus.Publish(new ToggleCursorVisibilityMesssage(this, !paused));

    protected override void OnUpdate(float seconds)
    {
        if (Session is not null && !Finishing && (Session.Enclosure.Owner is null || Session.IsLeft || !IsWanted)) OnCancel();
    }

    /// <summary>Puts the three sorts of food on offer: for these animals, or for the trough.</summary>
    /// <param name="patient">Whom they are for, if not for all.</param>
    /// <param name="buckets">The free one, that for coins and that for diamonds.</param>
    protected void OfferFood(AnimalDataProvider? patient, params ReadOnlySpan<FeedingBucket> buckets)
    {
        foreach (var food in Enum.GetValues<PriceOptionType>())
        {
            var (price, bonus) = (Trough?.GetPrice(food) ?? PriceOf(food), $"x{NeedXp.ByOption(1, NeedType.Key, food)}");
            buckets[(int)food].SetData(price, bonus, food, Enclosure, patient, Trough is not null, Trough);
        }
        OfferItems(buckets[0], "hint_food_selection", Trough is null ? null : "hint_refill_feeding_trough");
    }

    /// <summary>What one helping for each of its animals costs.</summary>
    protected VOPrice PriceOf(PriceOptionType sort)
    {
        var (amount, currency) = NeedPrices.OfHelping([.. Animals.Select(static animal => new Resident(animal))], NeedType.Key, sort);
        return new(amount, currency);
    }

    /// <summary>Until the player takes an item, the advisor says so, and from time to time a hand shows how.</summary>
    protected void OfferItems(NeedDragContainer first, string hintType, string? textKey = null)
    {
        ShowHint(hintType, textKey);
        hand = StartRoutine(ShowHand(first));
    }

    /// <summary>The advisor says it until an item is taken or the panel closes.</summary>
    protected void ShowHint(string hintType, string? textKey = null)
    {
        StopOffering();
        Bus.Publish(new ShowHintMessage(this, new(hint = hintType, Loca.Get(textKey ?? hintType))));
    }

    /// <summary>The player has begun to drag an item. The others go, and the label says what this one brings.</summary>
    protected void ItemTaken(NeedDragContainer item)
    {
        StopOffering();
        ActiveItem = item;
        XpLabel.MaxAmount = GetMaxProgress();
        StartRoutine(PutItemsAway());
    }

    /// <summary>After a while the experience flies to the level bar, and the panel's own mode is committed.</summary>
    protected void FinishAfterDelay(float delay, bool playEffects)
    {
        if (Session is null || Finishing) return;
        Finishing = true;
        ButtonFastForward.Object.ActiveSelf = false;
        StartRoutine(Finish(Session, delay, playEffects));
    }

    /// <summary>Lets experience fly to the label, and finishes if the bar is full.</summary>
    protected void Collect(Vector3 worldPosition, int xp, bool mayFinish = true)
    {
        var flight = Flight(WorldGUIUtils.World2UIPosition(worldPosition, "UI_Ingame"), XpDropLocation, xp);
        if (mayFinish && Progress.CurrentAmount >= Progress.MaxAmount && !Finishing)
        {
            FinishAfterDelay(FinishDelay, playEffects: true);
            if (OnNeedFinishedCallback is { } finished) flight.SetOnDoneCallback(finished);
        }
        Bus.Publish(new EffectMessage(this, flight));
    }

    /// <summary>The experience flies to the level bar, each bonus by itself.</summary>
    /// <param name="accelerated">The work was skipped, which brings no bonus.</param>
    protected virtual void PlayXpEffects(bool accelerated = false)
    {
        var reward = RewardOf(Animals, accelerated ? CareDeed.OptionAtOnce(NeedType.Key) : Option);
        var ofGuild = Math.Min(reward.OfEvent, (int)PercentUtil.GetBonusOnly(reward.Plain, 100 + reward.GuildPercent));
        int[] amounts = accelerated ? [reward.Plain] : [reward.Plain, reward.OfEvent - ofGuild, ofGuild, reward.OfPark, reward.OfPremium];
        foreach (var (index, amount) in amounts.Where(static amount => amount > 0).Index())
            Bus.Publish(new EffectMessage(this, Flight(XpDropLocation + index * XP_SPAWN_OFFSET, LevelBar.XP_DROP_LOCATION, amount)));

        Bus.Publish(new EffectMessage(this, new CompleteItemEffect(XpDropLocation)));
        Sounds.PlaySound(Sounds.COLLECT_XP);
        Progress.UpdateStaticEffectEmission(0);
    }

    protected void PlaySmallXpEffects(Vector3 worldPosition) =>
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(worldPosition, default, "XPSparcleEffect_Explosion_Small")));

    /// <summary>What the command will grant, by the same rules.</summary>
    protected virtual CareReward RewardOf(IEnumerable<AnimalDataProvider> animals, PriceOptionType option) =>
        new CareDeed(new Home(Enclosure!), [.. animals.Select(static animal => new Resident(animal))], NeedType.Key, option, Const.Number)
            .Reward(ModifierProvider.Current);

    /// <summary>Locks the camera on a cell. Unless the player wants no zooming, it comes as near as his settings say, or nearer.</summary>
    protected void FocusOn(Cell cell, GameEntity within, float leastZoom)
    {
        Bus.Publish(new FocusMessage(cell, this, lockInputAfterwards: true, focusedBounds: within.Spatial.OccupiedCells.Bounds));
        var strength = (float)Services.GetService<ISettingsManager>().Settings.PlacementZoomStrength;
        if (strength > 0)
            Bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, Math.Max(leastZoom, strength / (Enclosure!.IsAquaEnclosure ? 5 : 3))));
    }

    private static CollectEffect Flight(Vector2 from, Vector2 to, int xp) =>
        new(IconUtils.GetIcon(XpIcon), from, to, xp, playDrop: false, XpFlight);

    private void Close()
    {
        (Session, Finishing) = (null, false);
        base.ToggleVisible(false);
        Bus.Publish(new ToggleAdvisorButtonMessage(this));
        OnHidden();
    }

    private void SlideIn(Element part, Vector3 from) => World.System<Tweens>()
        .Start(part, SlideTime, share => part.Transform.LocalPosition = from * (1 - share)).Ease(Easing.OutBack);

    private void StopOffering()
    {
        StopRoutine(hand);
        if (hint is not null) Bus.Publish(new HideHintMessage(this, hint));
        hint = null;
    }

    private IEnumerator ShowHand(NeedDragContainer item)
    {
        while (true)
        {
            yield return Wait.Seconds(HandInterval);
            if (World.System<CanvasStage>().Front is null) item.OnClick();
        }
    }

    /// <summary>Not at once: the item still has the pointer, which it is just handing over.</summary>
    private IEnumerator PutItemsAway()
    {
        yield return Wait.EndOfFrame;
        Hide?.Object.ActiveSelf = ButtonFastForward.Object.ActiveSelf = false;
    }

    private IEnumerator Finish(CareSession session, float delay, bool playEffects)
    {
        yield return Wait.Seconds(delay);
        if (session.IsOver) yield break;
        if (playEffects) PlayXpEffects();
        session.Commit();
    }
}
