/*
 * Keeps an ExtensionPoint on the land of the shown park that the player doesn't own. Messages
 * about a park or a switch of parks rebuild the whole set, a purchase takes away the point that
 * was sold, and a change of events turns the discount effect on or off for all of them. The
 * handlers rely on the services that OnCreate fetches before it subscribes, and OnDestroy ends the
 * subscriptions.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>Marks all land of the park on the screen that hasn't been bought yet.</summary>
public class ExtensionPointSpawner : Component
{
    private readonly List<ExtensionPoint> extensionPoints = [];
    private MessageSubscriptionToken[] tokens = [];
    private IMessageBus bus = null!;
    private IExtensionManager extensions = null!;
    private IInstanceManager instances = null!;
    private bool discountActive;

    /// <summary>The first serves for every kind of park that has none of its own.</summary>
    public List<ParkTypeExtensionPoint> ExtensionPointTemplates = [];

    private ParkType ParkType => instances.Current.ParkManager.ShownType;

    protected override void OnCreate()
    {
        bus = ServiceLocator.GetService<IMessageBus>();
        extensions = ServiceLocator.GetService<IExtensionManager>();
        instances = ServiceLocator.GetService<IInstanceManager>();
        tokens =
        [
            bus.Subscribe<ParkMessage>(_ =>
            {
                if (instances.IsOwn) SpawnPoints();
            }),
            bus.Subscribe<ParkSwitchedMessage>(_ => SpawnPoints()),
            bus.Subscribe<ParkExtendedMessage>(OnParkExtended),
            bus.Subscribe<EventsChangedMessage>(_ => CheckActiveEvents()),
            bus.Subscribe<DeInitializeApplicationMessage>(_ => ClearExtensions()),
        ];
    }

    protected override void OnDestroy()
    {
        foreach (var token in tokens) token.Dispose();
    }

    private void SpawnPoints()
    {
        ClearExtensions();
        // The list needs at least one entry, since the first is the fallback and indexing an empty
        // list throws.
        var template = (ExtensionPointTemplates.Find(entry => entry.Type == ParkType) ?? ExtensionPointTemplates[0]).PointTemplate;
        foreach (var land in extensions.GetExtensions().Except(extensions.GetUserExtensions()))
        {
            var point = template.Create(Object).Find<ExtensionPoint>()!;
            // The point is moved before it gets its land: that assignment hangs the stones on it
            // at once, and a later move would carry them along.
            point.Transform.Position = land.Middle;
            point.Extension = land;
            extensionPoints.Add(point);
        }
        // New points bear no effect, so a discount that is already running is applied here and
        // doesn't wait for the next change of events.
        CheckActiveEvents();
    }

    private void CheckActiveEvents()
    {
        // The null test binds tighter than ==, so this returns when the discount is as the points
        // already show it. If one ends, false == true fails, and the code goes on to flip the flag
        // and hide the effects.
        if (extensionPoints.Count == 0 || ModifierProvider.Current.ParkExtension(ParkType) is not null == discountActive) return;

        discountActive = !discountActive;
        foreach (var point in extensionPoints)
            if (discountActive) point.ShowDiscountEffect();
            else point.HideDiscountEffect();
    }

    private void OnParkExtended(ParkExtendedMessage message)
    {
        // Land without a point needs no clearing, and the message is ignored.
        if (extensionPoints.Find(point => point.Extension.extension_id == message.ExtensionId) is not { } sold) return;

        // The stones go back to the pool before the object they hang on is destroyed, and the
        // firework takes its place from the point while that still exists.
        sold.RemoveBorderGOs(final: true);
        extensionPoints.Remove(sold);
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(sold.Transform.Position, Vector3.Zero, "3DFirework")));
        sold.Object.Destroy();
    }

    private void ClearExtensions()
    {
        foreach (var point in extensionPoints)
        {
            point.RemoveBorderGOs(final: false);
            point.Object.Destroy();
        }
        extensionPoints.Clear();
        // Left at true, it would make CheckActiveEvents see no change after the next spawn, and
        // the new points would go without their effect.
        discountActive = false;
    }
}
