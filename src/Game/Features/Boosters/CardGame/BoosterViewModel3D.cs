using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Fennic.Features.Boosters.CardGame;

/// <summary>The chest of a pack. It whirls in, hops while it waits, and springs open at the first click.</summary>
public sealed class BoosterViewModel3D : ViewModelBehavior
{
    private const float SwirlTime = 0.9f, SwirlHeight = 5, HopPause = 1.6f, RumbleTime = 0.5f, LidTime = 0.3f, LidDegrees = 112;

    private bool clicked;
    private Tween? swirl;
    private SceneObject? chest;

    public UIModelPreview ModelRoot = null!;

    /// <summary>What it looks like. Setting it brings a new chest.</summary>
    public BoosterDefinition? Definition
    {
        get;
        set
        {
            field = value;
            SwirlIn();
        }
    }

    /// <summary>Where effects play that belong to it.</summary>
    public SceneObject? Stage => ModelRoot.Model;

    [Operation]
    public void OnClick()
    {
        if (clicked || swirl is not { Done: true }) return;
        clicked = true;
        Open();
        Object.Call(nameof(BoosterGameWindow.OpenChest));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ModelRoot.PreviewPrefab = Template.Load("objects/BoosterChest");
    }

    private void SwirlIn()
    {
        clicked = false;
        chest = ModelRoot.Show();
        ApplySkin(chest);
        chest.Transform.LocalPosition = new(0, SwirlHeight, 0);
        swirl = chest.TweenLocalPosition(Vector3.Zero, SwirlTime).Ease(Easing.OutBounce).OnDone(Hop);
        chest.TweenTurn(Vector3.UnitY, 360, SwirlTime).Ease(Easing.OutCubic);
    }

    /// <summary>Of the parts of the chest, only those of this pack are seen.</summary>
    private void ApplySkin(SceneObject chest)
    {
        foreach (var part in chest.Children.SelectMany(static root => root.Children))
            part.ActiveSelf = Definition?.VisibleComponents.Contains(part.Name) == true;
    }

    private void Hop()
    {
        if (!clicked && chest.Exists()) Squash(0.12f, 0.5f).After(HopPause).OnDone(Hop);
    }

    /// <summary>It trembles, and the lid flies up.</summary>
    private void Open()
    {
        chest!.CancelTweens();
        var place = chest!.Transform;
        World.System<Tweens>().Start(chest, 0.1f, share => place.LocalPosition = new(0.07f * share, 0, 0)).Ease(Easing.Shake)
            .Repeat((int)(RumbleTime / 0.1f));
        chest!.Child("Lid")!.TweenTurn(Vector3.UnitX, LidDegrees, LidTime).Ease(Easing.OutBack).After(RumbleTime);
        Squash(0.25f, 0.4f).After(RumbleTime);
    }

    private Tween Squash(float strength, float seconds) => World.System<Tweens>().Start(chest, seconds, share =>
        chest!.Transform.LocalScale = new(1 - strength / 2 * share, 1 + strength * share, 1 - strength / 2 * share)).Ease(Easing.Punch);
}
