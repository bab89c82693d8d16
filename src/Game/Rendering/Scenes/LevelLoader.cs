using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Shows what surrounds the park on the screen, such as its gate and the way to it: one scene at a time.</summary>
public sealed class LevelLoader : Component, ILevelLoader
{
    private SceneObject? loaded;

    public static ILevelLoader Instance { get; private set; } = null!;

    public void LoadScene(string scene)
    {
        if (loaded?.Name == scene) return;
        Clear();
        var file = $"scenes/parks/{scene}";
        if (!Template.Exists(file))
        {
            Log.Missing($"There is no scene {scene} around this park.");
            return;
        }
        loaded = Template.Load(file).Create(Object);
        loaded.Name = scene;
    }

    public void Clear()
    {
        loaded?.Destroy();
        loaded = null;
    }

    protected override void OnCreate()
    {
        Instance = this;
        var instances = ServiceLocator.GetService<IInstanceManager>();
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ParkMessage>(_ => LoadScene(instances.Current.ParkManager.ParkTemplate.SceneName));
        bus.Subscribe<ParkSwitchedMessage>(message => LoadScene(message.New.ParkManager.ParkTemplate.SceneName));
    }
}
