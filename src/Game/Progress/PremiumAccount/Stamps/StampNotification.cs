/*
 * Shows the stamp card and plays the arrival of new stamps. ProcessData sets the card to its state
 * before the arrival, then starts Land, which drops the added stamps one after another and calls
 * Strike as each one hits. If the data brings an OnFull callback, Land also sends a coin to the
 * counter and closes the card. The callback is kept in onFull until OnClosed hands it over, so
 * closing early skips the show but not the call.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>The stamp card. New stamps land on it one by one, and a full card sends a coin to the counter.</summary>
public sealed class StampNotification : AbstractNotification<StampNotificationData>
{
    /// <summary>The game constant that names the picture on the card.</summary>
    private const string PictureId = "pma_stamp_icon_id";

    private const string CoinIcon = "icon_currency_stamp";

    /// <summary>A stamp comes from so much nearer, takes so long to land, and the next one follows after the gap.</summary>
    private const float Nearer = 5, LandingTime = 0.5f, Gap = 0.325f;

    private const float Pause = 1, UnitsOfShake = 50;

    /// <summary>
    /// Also serves as a flag: while it is set, the counter is held one coin back and balance
    /// messages don't touch it.
    /// </summary>
    private Action? onFull;

    /// <summary>The fields of the card, in their order.</summary>
    public List<SceneObject> Stamps { get; } = [];

    public ProductImage AnimalImage = null!;
    public Text StampAmount = null!;

    private long Coins => Services.GetService<IBalanceProvider>().GetBalance(Currency.Stamp);

    [Operation]
    public void OnChooseAnimalButtonClicked()
    {
        // A card that is no longer open ignores the click, so the choice can't be opened a second
        // time from it.
        if (!IsOpen) return;
        Bus.Show(new ShowPopupMessage(this, typeof(StampChooseAnimalNotification), null, new StampChooseAnimalNotificationData
        {
            StampTemplates = Services.GetService<IPremiumAccountManager>().GetPremiumAccountStampTemplates(),
        }));
        Close();
    }

    protected override void ProcessData(StampNotificationData data)
    {
        onFull = data.OnFull;
        // The balance is shown less the coin that is still to fly: with 5 coins and a callback the
        // counter starts at 4, and Land brings it to 5.
        StampAmount.Content = Text(Coins - (onFull is null ? 0 : 1));
        foreach (var (place, stamp) in Stamps.Index())
        {
            // The card may be shown again while stamps are still landing. Their tweens are stopped
            // before the scale is reset, or they would go on changing it.
            stamp.CancelTweens();
            stamp.Transform.LocalScale = new(1);
            stamp.ActiveSelf = place < data.CurrentStamps;
        }
        ShowPicture();
        // With 3 current and 2 added stamps, places 0 to 2 are visible at once and places 3 and 4
        // land. Skip and Take stop at the end of the list, so too large a number does no harm
        // here.
        if (data.AddedStamps > 0) StartRoutine(Land(Stamps.Skip(data.CurrentStamps).Take(data.AddedStamps).ToList()));
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<CurrencyChangedMessage>(message =>
        {
            // While the coin is awaited the message is passed over, or the counter would give away
            // the new amount before the coin arrives.
            if (message.Currency == Currency.Stamp && onFull is null) StampAmount.Content = Text(message.To);
        });
    }

    /// <summary>Whoever doesn't wait for the coin hears of it all the same.</summary>
    protected override void OnClosed()
    {
        base.OnClosed();
        // The field is emptied before the call, so that closing again, even from within the
        // callback, can't call it twice.
        var tell = onFull;
        onFull = null;
        tell?.Invoke();
    }

    private static string Text(long coins) => coins.ToString(CultureInfo.CurrentCulture);

    private IEnumerator Land(List<SceneObject> stamps)
    {
        yield return Wait.Seconds(LandingTime);
        Bus.Publish(new EffectMessage(this, new CameraShakeEffect(1, stamps.Count * LandingTime)));
        foreach (var stamp in stamps)
        {
            stamp.ActiveSelf = true;
            // The stamp shrinks from five times its size to its own. The next one starts after
            // 0.325 of the 0.5 seconds, so two are in the air at once for a while.
            stamp.World.System<Tweens>().Start(stamp, Nearer, 1, LandingTime, scale => stamp.Transform.LocalScale = new(scale, scale, 1))
                .Ease(Easing.InCirc).OnDone(Strike);
            yield return Wait.Seconds(Gap);
        }
        if (onFull is null) yield break;

        yield return Wait.Seconds(Pause);
        // The coin leaves from the last field of the card. The counter reads the balance anew in
        // the callback, not before.
        EffectsHelper.PlayMove(
            Bus, CoinIcon, 1, WorldGUIUtils.Element2UIPosition(Stamps[StampCard.Fields - 1].Find<Image>()!),
            WorldGUIUtils.Element2UIPosition(StampAmount), () => StampAmount.Content = Text(Coins));
        Sounds.PlaySound(Sounds.COLLECT_MONEY);
        yield return Wait.Seconds(2 * Pause);
        Close();
    }

    private void Strike()
    {
        Bus.Publish(new EffectMessage(this, new CameraShakeEffect(1, 0.3f, Object, UnitsOfShake)));
        Sounds.PlaySound(Sounds.BALL_KICK);
    }

    /// <summary>What the coins are saved for.</summary>
    private void ShowPicture()
    {
        var products = Services.GetService<IPremiumAccountManager>().GetPremiumAccountStampTemplates().FirstOrDefault()?.Products;
        // A single product is shown as itself. With none or several the general picture is loaded,
        // but only as long as the image has no sprite.
        if (products is [var only]) AnimalImage.Product = Services.GetService<IProductManager>().FindTemplate(only.ProductId);
        else if (AnimalImage.Image.Sprite is null)
        {
            Services.GetService<ImageLoader>().Load(new($"pma/{Services.GetService<IGameConstants>().GetString(PictureId)}.png")
            {
                Icon = AnimalImage.Image, LoadIndicatorParent = AnimalImage.Object,
            });
        }
    }
}
