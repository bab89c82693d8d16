/*
 * Runs the card game through three states, which SetState enters: the closed chest, the dealing,
 * and the table where cards are turned over. LateInit takes the pack from the window action, lays
 * out its cards and starts with the chest. OpenChest starts the DealCards routine, which moves on
 * to the table once the cards are dealt and the server has answered. From there clicks go through
 * OnItemClicked to Reveal, and RefreshButtons and RefreshKeys fit buttons, hints and locks to the
 * count of open cards. RedeemItems ends the game, and DeInit clears the effects and brings the old
 * music back.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Boosters;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters.CardGame;

/// <summary>
/// The game with the cards of an opened pack: the chest springs open, the player turns cards over and takes them. Only that closes it.
/// </summary>
public sealed class BoosterGameWindow : BaseWindow<BoosterGameWindowAction>
{
    private const float BurstTime = 0.55f, FadeTime = 1, HandTime = 10, MusicFadeIn = 0.5f, MusicFadeOut = 2;

    /// <summary>Seconds in which the locks are seen before a click takes a key. Who turns over card after card would spend one unasked.</summary>
    private const double LockNoticeTime = 1.5;

    private IBoosterManager boosters = null!;
    private IMusicManager music = null!;
    private IBooster booster = null!;
    private BoosterDefinition? definition;
    private CardRules rules;
    private State state;
    /// <summary>
    /// Either flag makes OnItemClicked drop clicks: the first until the server has answered for
    /// this pack, the second while a key flies to its card. usingKey also holds back redeeming and
    /// buying keys.
    /// </summary>
    private bool waitingForValidation, usingKey;
    private double locksShown;
    private string? usualMusic;
    private ParticleVisualEffect? chestEffect, openEffect;
    private Tween? hand;

    /// <summary>Those to be turned over, and the small ones that show what lies in the pack.</summary>
    private List<BoosterItemViewModel> cards = [], overview = [];

    public SceneObject WaitingForServer = null!, ItemOverview = null!, ItemsView = null!, HandIcon = null!, KeysView = null!;
    public HintViewModel Hint = null!;
    public Element ChestView = null!;
    public BoosterViewModel3D ChestViewModel = null!;
    public ListConfig OverviewList = null!, ItemList = null!;
    public Control ButtonRedeem = null!, ButtonPhotoShare = null!, BuyKeysButton = null!;
    public Text KeysAmount = null!;

    private enum State
    {
        Chest = 0,
        Open = 1,
        Overview = 2,
    }

    /// <summary>Those on the table, from left to right.</summary>
    public IReadOnlyList<BoosterItemViewModel> Cards => cards;

    /// <summary>
    /// Counted afresh from the pack and not from the views, so a pack shown a second time goes on
    /// with the cards already open.
    /// </summary>
    private int Revealed => booster.Items.Count(static card => card.Opened);
    private bool MayRedeem => rules.MayRedeem(Revealed, booster.Items.Count);

    public static void Show(object sender, IBooster booster) => ServiceLocator.GetService<IMessageBus>().Publish(new Navigate(
        sender, typeof(BoosterGameWindow), windowAction: new BoosterGameWindowAction(booster, waitForValidation: false)));

    [Operation]
    public void OpenChest()
    {
        // A second click on the chest finds the state at Open and does nothing, or the cards would
        // be dealt twice.
        if (state == State.Chest) SetState(State.Open);
    }

    /// <summary>
    /// A card that needs no key turns over at once. With no key in hand the click offers some for
    /// sale, even before the notice time is over. With a key in hand it has to come more than 1.5
    /// seconds after the locks appeared: if they came at 20.0, a click at 21.5 is dropped and one
    /// at 21.6 counts.
    /// </summary>
    [Operation]
    public void OnItemClicked(BoosterItemViewModel card)
    {
        if (waitingForValidation || usingKey || state != State.Overview) return;
        if (!rules.TakesKey(Revealed)) Reveal(card);
        else if (boosters.GetKeyAmount() == 0) OnBuyKeys();
        else if (World.Clock.Time - locksShown > LockNoticeTime)
        {
            // Set before the key starts to fly, since the card turns over in the callback. A
            // second click in between would send another key. Reveal clears the flag again.
            usingKey = true;
            EffectsHelper.PlayMove(Bus, Icons.BOOSTER_KEY, 1, PlaceOf(KeysAmount), PlaceOf(card), () =>
            {
                // The game may have started afresh meanwhile.
                if (!IsOpen) return;
                // The effect lasts until the card shows its face: Refresh switches it off 0.275
                // seconds into the turn, after 0.125 of swelling and 0.15 of the first half turn.
                card.PlayUnlockEffect();
                Reveal(card);
            });
        }
    }

    [Operation]
    public void OnBuyKeys()
    {
        if (usingKey || Services.GetService<IShopManager>().GetItem(boosters.GetKeyProduct().Id, ignorePark: true) is not { } keys) return;
        Bus.Show(new ShowPopupMessage(this, typeof(BuyItemNotification), null, new BuyItemNotificationData(keys)
        {
            Title = Loca.Get("buy_booster_keys_title"), MaxBuyAmount = keys.BuyLimitMax,
            LockedState = ShopItemLockedReason.Unlocked,
            BuyCommandAddedCallback = bought =>
            {
                if (bought) EffectsHelper.PlayMove(Bus, Icons.BOOSTER_KEY, 1, default, PlaceOf(KeysAmount), RefreshKeys);
            },
        }));
    }

    [Operation]
    public void RedeemItems()
    {
        // A pack already cashed in must not be redeemed again. While a key is in flight its card
        // is still closed and would be left out below.
        if (usingKey || booster is VOBooster { Redeemed: true } || !MayRedeem) return;
        boosters.RedeemItems(booster);
        // Cards left face down drop nothing. The places are read while the window still stands,
        // hence before the close.
        foreach (var card in cards.Where(static card => card.Item!.Opened))
            EffectsHelper.PlayDropProduct(Bus, card.Item!.Product, PlaceOf(card), playDrop: false);
        MayClose = true;
        OnCloseClicked();
    }

    [Operation]
    public void OnScreenshotButtonClicked() =>
        PhotoShareUtil.ShareWithNotification(Loca.Get("booster_share_help_text"), showAdvisorSpeaker: true);

    protected override void registerServices()
    {
        base.registerServices();
        (boosters, music) = (Services.GetService<IBoosterManager>(), Services.GetService<IMusicManager>());
    }

    protected override void Init()
    {
        base.Init();
        ItemOverview.ActiveSelf = ItemsView.ActiveSelf = KeysView.ActiveSelf = false;
        ButtonRedeem.Object.ActiveSelf = ButtonPhotoShare.Object.ActiveSelf = false;
    }

    protected override void LateInit()
    {
        base.LateInit();
        // Asked for again while it was open, the pack may have been cashed in by now.
        if (WindowAction?.Booster is null or VOBooster { Redeemed: true })
        {
            MayClose = true;
            OnCloseClicked();
            return;
        }
        booster = WindowAction.Booster;
        definition = boosters.GetBoosterDefinition($"{booster.TemplateId}");
        rules = new((int)Services.GetService<IGameConstants>().GetNumber("booster_free_cards_amount"));
        (usingKey, waitingForValidation) = (false, WindowAction.WaitForValidation && !booster.ServerResponded);
        // A message for another pack leaves the flag as it is; one with this pack's Id clears it,
        // which lets DealCards go on to the table.
        if (waitingForValidation)
            ListenTo<OpenBoosterValidatedMessage>(message => waitingForValidation &= message.Booster.Id != booster.Id);
        ListenTo<BoosterItemRevealedMessage>(_ => RefreshButtons());
        // Who lacks the diamonds for a key gets them first. Then the same cards are there again.
        ListenTo<Navigate>(message =>
        {
            if (!MayClose && message.ScreenType == typeof(PremiumShopWindow)) Bus.Publish(new CloseCurrentWindowMessage(this));
        });

        // Shuffled, so that a card's place on the table doesn't give away its place in the pack.
        // The overview keeps the pack's order, which is why Reveal matches the two by Id.
        cards = Fill(ItemList, booster.Items.OrderBy(static _ => Dice.Shared.Next()));
        ChestViewModel.Definition = definition;
        chestEffect = PlayAtChest(definition?.BackgroundEffect);
        SetState(State.Chest);
        usualMusic = music.SetSoundLoop(SoundList.BG_BOOSTER_GAME, MusicFadeIn);
        Sounds.PlaySound(Sounds.BOOSTER_CHEST_FLY_IN);
    }

    protected override void DeInit()
    {
        base.DeInit();
        HideHand();
        chestEffect?.Remove();
        openEffect?.Remove();
        // The next pack may be there at once, with a chest of its own.
        World.System<Tweens>().Cancel(ChestView);
        if (usualMusic is not null) music.SetSoundLoop(usualMusic, MusicFadeOut);
        usualMusic = null;
        // As long as the cards come back, whatever they have covered has to wait for them.
        if (booster is VOBooster { Redeemed: true }) Services.GetService<IFriendsManager>()?.OnCardsTaken();
    }

    private static List<BoosterItemViewModel> Fill(ListConfig list, IEnumerable<IBoosterItem> items) =>
        [.. list.Show(items, static (BoosterItemViewModel view, IBoosterItem item) => view.SetData(item)).Components
            .Where(static view => view.Object.ActiveSelf)];

    private static Vector2 PlaceOf(Component view) => WorldGUIUtils.Element2UIPosition(view.Object.Find<Element>()!);

    private void SetState(State next)
    {
        state = next;
        HideHand();
        MayClose = false;
        switch (next)
        {
            case State.Chest:
                ItemOverview.ActiveSelf = ItemsView.ActiveSelf = WaitingForServer.ActiveSelf = KeysView.ActiveSelf = false;
                (ChestView.Object.ActiveSelf, ChestView.Alpha) = (true, 1);
                hand = World.System<Tweens>().Call(this, HandTime, () => HandIcon.ActiveSelf = true);
                Say("booster_game_state_open", "booster_game_open_chest_hint");
                break;
            case State.Open:
                ItemsView.ActiveSelf = true;
                Hint.Object.ActiveSelf = false;
                chestEffect?.Remove();
                StartRoutine(DealCards());
                Sounds.PlaySound(Sounds.BOOSTER_RUMBLE_OPEN);
                // The burst comes at 0.55 seconds, inside the 0.9 that DealCards waits, so the
                // chest springs open about 0.35 seconds before the first card flies.
                World.System<Tweens>().Call(this, BurstTime, Burst);
                // The shake weakens as Zoom grows: its strength is 1 at a zoom of 0, 0.625 at 0.5
                // and 0.25 at 1.
                Bus.Publish(new EffectMessage(
                    this, new CameraShakeEffect(1 - 0.75f * ParkInputComponent.Instance.CameraComponent.Zoom, duration: 0.5f)));
                break;
            case State.Overview:
                ItemOverview.ActiveSelf = true;
                overview = Fill(OverviewList, booster.Items);
                foreach (var card in cards) card.Activate();
                RefreshButtons();
                break;
        }
    }

    /// <summary>The cards fly out of the chest, one after another.</summary>
    private IEnumerator DealCards()
    {
        foreach (var card in cards) card.Hide();
        yield return Wait.Seconds(0.9);
        var chest = PlaceOf(ChestView);
        foreach (var card in cards)
        {
            // The card wants the chest relative to its own place: a chest at (400, 300) and a card
            // at (250, 500) give (150, -200), from where it flies to zero.
            card.PlayShow(chest - PlaceOf(card));
            yield return Wait.Seconds(0.2);
        }
        yield return Wait.Seconds(0.4);
        WaitingForServer.ActiveSelf = waitingForValidation;
        // The fade runs beside the wait below and doesn't hold it up: if the server has answered,
        // the table opens while the chest is still fading. The tween is started on ChestView, so
        // DeInit can cancel it there.
        World.System<Tweens>().Start(ChestView, FadeTime, share => ChestView.Alpha = 1 - share).Ease(Easing.InOutSine)
            .OnDone(() => ChestView.Object.ActiveSelf = false);
        while (waitingForValidation) yield return Wait.Seconds(0.2);
        WaitingForServer.ActiveSelf = false;
        SetState(State.Overview);
    }

    private void Burst()
    {
        openEffect = PlayAtChest(definition?.OpenEffect);
        Sounds.PlaySound(Sounds.BOOSTER_OPEN);
    }

    private ParticleVisualEffect? PlayAtChest(string? effect)
    {
        if (string.IsNullOrEmpty(effect) || ChestViewModel.Stage is not { } stage) return null;
        var particles = new ParticleVisualEffect(default, default, effect, stage);
        Bus.Publish(new EffectMessage(this, particles));
        // The chest stands before a camera of its own.
        stage.SetLayer(stage.Layer);
        return particles;
    }

    /// <summary>
    /// The manager decides: if the item isn't open after RevealItem, the card stays face down.
    /// usingKey is cleared before that check, so later clicks get through either way.
    /// </summary>
    private void Reveal(BoosterItemViewModel card)
    {
        var item = card.Item!;
        boosters.RevealItem(booster, item);
        usingKey = false;
        if (!item.Opened) return;
        Sounds.PlaySound(SoundOf(item.Product.Rarity), ignoreAlreadyPlaying: true);
        card.Reveal();
        overview.Find(small => small.Item!.Id == item.Id)?.RevealInOverview();
        RefreshButtons();
    }

    private static string SoundOf(ProductRarity rarity) => rarity switch
    {
        ProductRarity.Common => Sounds.BOOSTER_REVEAL_COMMON,
        ProductRarity.Rare => Sounds.BOOSTER_REVEAL_RARE,
        ProductRarity.Epic => Sounds.BOOSTER_REVEAL_EPIC,
        ProductRarity.Legendary => Sounds.BOOSTER_REVEAL_LEGENDARY,
        _ => Sounds.BOOSTER_CARD_GENERIC,
    };

    private void RefreshButtons()
    {
        if (state != State.Overview) return;
        ButtonRedeem.Object.ActiveSelf = ButtonPhotoShare.Object.ActiveSelf = MayRedeem;
        var allOpen = cards.All(static card => card.Item is null or { Opened: true });
        if (MayRedeem) Say("booster_game_state_redeem", allOpen ? "booster_game_all_open_hint" : "booster_game_redeem_hint");
        else Say("booster_game_state_overview", "booster_game_overview_hint");
        RefreshKeys();
    }

    private void RefreshKeys()
    {
        var held = boosters.GetKeyAmount();
        // The time is set on the step from hidden to shown, so this has to come before KeysView is
        // switched on. Later refreshes leave it alone, or another open card would start the 1.5
        // seconds anew.
        if (MayRedeem && !KeysView.ActiveSelf) locksShown = World.Clock.Time;
        KeysView.ActiveSelf = MayRedeem;
        KeysAmount.Content = StringUtils.FormatNumber(held);
        // With a BuyLimitMax of 5 the button shows at 4 keys and is gone at 5. It stays hidden too
        // if the key product has no shop item.
        BuyKeysButton.Object.ActiveSelf = boosters.GetKeyProduct().GetExtensionData<IShopItem>() is { } keys && held < keys.BuyLimitMax;
        if (!MayRedeem) return;
        foreach (var card in cards) card.ShowLock(card.Item is { Opened: false });
    }

    private void Say(string type, string text)
    {
        Hint.Config = new(type, Loca.Get(text));
        Hint.Refresh();
    }

    private void HideHand()
    {
        hand?.Cancel();
        HandIcon.ActiveSelf = false;
    }
}
