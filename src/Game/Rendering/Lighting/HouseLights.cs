using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Lighting;

/// <summary>
/// Switches between daylight and the lamps of terrarium and aquarium. It stands after the <see cref="ClampedRealtimeDayNightCycle"/> of
/// the night house, which puts back the light that it found when the player leaves.
/// </summary>
public sealed class HouseLights : Component
{
    /// <summary>Heat lamps from high above, and green from the leaves.</summary>
    private static readonly Light Terrarium = new(
        new(-0.55f, 1.2f, -0.8f), new(1.2f, 0.94f, 0.62f), new(0.38f, 0.43f, 0.5f), new(0.4f, 0.34f, 0.26f), new(0.62f, 0.62f, 0.38f),
        0.55f);

    /// <summary>As if the whole hall were under water.</summary>
    private static readonly Light Aquarium = new(
        new(-0.5f, 1.25f, -0.8f), new(1.15f, 1, 0.85f), new(0.28f, 0.4f, 0.6f), new(0.2f, 0.32f, 0.44f), new(0.1f, 0.3f, 0.48f), 0.7f);

    protected override void OnCreate()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ParkSwitchedMessage>(OnParkSwitched);
        // Each run begins in the main park, wherever the last one has ended.
        bus.Subscribe<AllGamePrototypesReceivedMessage>(_ => World.System<RenderStage>().Light = Light.Day);
    }

    private void OnParkSwitched(ParkSwitchedMessage message)
    {
        var stage = World.System<RenderStage>();
        stage.Light = message.New.ParkManager.ParkTemplate.Type switch
        {
            ParkType.Terra => Terrarium,
            ParkType.Aqua => Aquarium,
            ParkType.Nocta => stage.Light,
            _ => Light.Day,
        };
    }
}
