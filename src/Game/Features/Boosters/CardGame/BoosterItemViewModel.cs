using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Effects;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Boosters.CardGame;

/// <summary>A card of a pack, face down or face up. Where it has no back, its picture is grey until it is turned over.</summary>
public sealed class BoosterItemViewModel : ViewModelBehavior
{
    private const float FlyTime = 1, GrowTime = 0.6f, SwellTime = 0.125f, HalfTurnTime = 0.15f, Swollen = 1.25f, ShakeTime = 0.2f;

    private readonly List<Tween> tweens = [];
    private Element card = null!;
    private bool animating;

    public SceneObject? HiddenView, RevealedView;
    public ProductViewModel Product = null!;
    public Control? Button;
    public SceneObject? Lock;

    /// <summary>Stars in the colour of the card's rarity: as it is turned over, for the rarest ones, and ever after.</summary>
    public Sparkles? RevealEffect, SpecialEffect, GlowEffect;

    /// <summary>A key has opened the lock.</summary>
    public Sparkles? UnlockEffect;

    public IBoosterItem? Item { get; private set; }

    private ProductRarity Rarity => Item!.Product.Rarity;

    public void SetData(IBoosterItem item)
    {
        Item = item;
        Refresh();
    }

    public void Refresh()
    {
        if (Item is not { } item) return;
        Product.Template = item.Product;
        HiddenView?.ActiveSelf = !item.Opened;
        RevealedView?.ActiveSelf = item.Opened;
        Product.ProductImage!.Image.Grey = !item.Opened;
        Button?.Interactable = false;
        ShowLock(false);
        foreach (var effect in new[] { RevealEffect, SpecialEffect, GlowEffect }) effect?.Colour = ColourOf(item.Product.Rarity);
        Play(RevealEffect, false);
        Play(SpecialEffect, false);
        Play(UnlockEffect, false);
        Play(GlowEffect, item.Opened);
    }

    /// <summary>From now on it can be turned over.</summary>
    public void Activate() => Button?.Interactable = Item is { Opened: false };

    public void ShowLock(bool locked) => Lock?.ActiveSelf = locked;

    public void Hide() => card.Alpha = 0;

    /// <summary>It flies out of the chest to its place.</summary>
    /// <param name="chest">From the middle of the card's place.</param>
    public void PlayShow(Vector2 chest)
    {
        if (animating) return;
        Stop();
        animating = true;
        card.Alpha = 1;
        Run(FlyTime, share =>
        {
            // Across at an even pace, and up first.
            var (left, arc) = (1 - share, 120 * MathF.Sin(share * MathF.PI));
            Transform.LocalPosition = new(chest.X * left, chest.Y * left + arc, 0);
        }).Ease(Easing.InOutQuad).OnDone(() =>
        {
            animating = false;
            Hover();
        });
        Run(GrowTime, share => card.Zoom = share).Ease(Easing.InOutQuad);
    }

    /// <summary>Turns it over; its face is seen from the middle of the turn on.</summary>
    public void Reveal()
    {
        Stop();
        if (Rarity is ProductRarity.Epic or ProductRarity.Legendary)
        {
            var strength = (1 - 0.75f * ParkInputComponent.Instance.CameraComponent.Zoom) * (Rarity == ProductRarity.Epic ? 0.33f : 0.66f);
            Bus.Publish(new EffectMessage(this, new CameraShakeEffect(strength, ShakeTime)));
        }
        Run(SwellTime, share => Turn(1 + (Swollen - 1) * share, 0)).Ease(Easing.OutBack);
        Run(HalfTurnTime, share => Turn(Swollen, 90 * share)).After(SwellTime).Ease(Easing.InSine).OnDone(() =>
        {
            Sounds.PlaySound(Sounds.BOOSTER_CARD_GENERIC, ignoreAlreadyPlaying: true);
            ShowFace();
        });
        Run(HalfTurnTime, share => Turn(Swollen, 90 - 90 * share)).After(SwellTime + HalfTurnTime).Ease(Easing.OutSine);
        Run(SwellTime, share => Turn(Swollen + (1 - Swollen) * share, 0)).After(SwellTime + 2 * HalfTurnTime).Ease(Easing.OutBack)
            .OnDone(Hover);
    }

    /// <summary>The same card among those that show what lies in the pack.</summary>
    public void RevealInOverview() => Run(SwellTime + HalfTurnTime, static _ => { }).OnDone(() =>
    {
        ShowFace();
        card.Hop();
    });

    public void PlayUnlockEffect()
    {
        Play(UnlockEffect, true);
        ShowLock(false);
    }

    [Operation]
    public void OnClick()
    {
        if (Item is { Opened: false }) Object.Call(nameof(BoosterGameWindow.OnItemClicked), this);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        card = Object.Find<Element>()!;
    }

    protected override void DeInit()
    {
        base.DeInit();
        Stop();
    }

    private static SKColor ColourOf(ProductRarity rarity) => rarity switch
    {
        ProductRarity.Common => new(57, 103, 57),
        ProductRarity.Rare => new(105, 136, 255),
        ProductRarity.Epic => new(235, 45, 255),
        ProductRarity.Legendary => new(255, 230, 70),
        _ => SKColors.White,
    };

    private static void Play(Sparkles? effect, bool playing) => effect?.Object.ActiveSelf = playing;

    private void ShowFace()
    {
        Refresh();
        Play(RevealEffect, true);
        Play(SpecialEffect, Rarity is ProductRarity.Epic or ProductRarity.Legendary);
    }

    /// <summary>A canvas is flat: a card that turns away gets narrower.</summary>
    private void Turn(float size, float degrees) =>
        Transform.LocalScale = new(size * MathF.Cos(float.DegreesToRadians(degrees)), size, 1);

    /// <summary>It is never quite still.</summary>
    private void Hover()
    {
        var (across, up, swelling) = (Between(2, 3), Between(2, 3), Between(0.01f, 0.015f));
        var delay = Between(0, 0.25f);
        Run(Between(5.5f, 6.5f), share => Transform.LocalPosition = new(across * share, up * share, 0)).Ease(Easing.Shake).After(delay).Repeat();
        Run(5, share => card.Zoom = 1 + swelling * share).Ease(Easing.Shake).After(delay).Repeat();
    }

    private static float Between(float least, float most) => least + (most - least) * Dice.Shared.NextSingle();

    private Tween Run(float seconds, Action<float> step)
    {
        var tween = World.System<Tweens>().Start(this, seconds, step);
        tweens.Add(tween);
        return tween;
    }

    /// <summary>It rests in its place, in its own size.</summary>
    private void Stop()
    {
        foreach (var tween in tweens) tween.Cancel();
        tweens.Clear();
        animating = false;
        (Transform.LocalPosition, card.Zoom) = (Vector3.Zero, 1);
    }
}
