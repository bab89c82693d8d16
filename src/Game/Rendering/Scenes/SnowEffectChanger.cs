/*
 * Moves its object to the place in view on each update and switches the particle emitters below it
 * by the player's settings. OnStart applies the setting as it stands, and the subscription, which
 * lasts from enabling to disabling, applies later changes.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Lets it snow where the player looks, unless he doesn't want it.</summary>
public sealed class SnowEffectChanger : Component
{
    private MessageSubscriptionToken? token;

    protected override void OnEnable() => token = ServiceLocator.GetService<IMessageBus>()
        .Subscribe<SettingsChangedMessage>(message => ToggleSnowPlayMode(message.Settings.HideSnowEffect));

    protected override void OnStart() => ToggleSnowPlayMode(ServiceLocator.GetService<ISettingsManager>().Settings.HideSnowEffect);

    protected override void OnUpdate(float seconds) => Transform.Position = ParkInputComponent.Instance.GetCurrentWorldViewPosition();

    protected override void OnDisable() => token?.Dispose();

    private void ToggleSnowPlayMode(bool shouldStop)
    {
        // Emitters that already run are left alone, so a change to some other setting doesn't call
        // Play on them again.
        foreach (var flakes in Object.FindAllBelow<ParticleEmitter>())
            if (shouldStop) flakes.Stop();
            else if (!flakes.Emits) flakes.Play();
    }
}
