/*
 * Lets a scene component ask for pins by messages on the bus. Creation fetches the services that
 * showing and hiding need, and destruction announces that the provider is gone. Subclasses supply
 * the offsets and the answer to a click.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The base of things in the scene that have pins and are no entities.</summary>
public abstract class PinProvider : Component, IPinProvider
{
    protected IMessageBus MessageBus { get; private set; } = null!;
    protected IInstanceManager InstanceManager { get; private set; } = null!;

    public void ShowPin(PinConfig config)
    {
        if (!InstanceManager.IsOwn && !config.ShowInForeignPark)
        {
            HidePin(config);
            return;
        }
        // Set before the question below, since the manager finds a pin by its provider.
        config.PinProvider = this;
        // Also true while the pin waits in the queue, so asking again publishes nothing and leaves
        // the offsets alone.
        if (PinUIRenderManager.Instance?.IsPinVisible(config) == true) return;
        (config.OffsetX, config.OffsetY) = ((int)GetOffsetX(), (int)GetOffsetY());
        MessageBus.Publish(new ShowPinMessage(this, config));
    }

    public virtual void HidePin(PinConfig config)
    {
        config.PinProvider = this;
        if (PinUIRenderManager.Instance?.IsPinVisible(config) == true) MessageBus.Publish(new HidePinMessage(this, config));
    }

    public virtual Vector3 GetPinPosition() => Destroyed ? Vector3.Zero : Transform.Position;

    public abstract float GetOffsetX();
    public abstract float GetOffsetY();
    public abstract void PinClicked(PinConfig config);

    /// <summary>
    /// An override must call this, or both services stay null and ShowPin fails.
    /// </summary>
    protected virtual void Init() =>
        (InstanceManager, MessageBus) = (ServiceLocator.GetService<IInstanceManager>(), ServiceLocator.GetService<IMessageBus>());

    /// <summary>
    /// An override must call this too, or the manager keeps the pins of a destroyed provider.
    /// </summary>
    protected virtual void Dispose() => MessageBus.Publish(new PinProviderRemovedMessage(this));

    protected sealed override void OnCreate() => Init();

    protected sealed override void OnDestroy() => Dispose();
}
