/*
 * Keeps the scene around the park in step with the park on the screen. Park messages lead to
 * LoadScene, which drops the old scenes and starts Load as a routine. A new scene waits in one
 * list until the end of the frame and then moves to the list of held ones, so either group can be
 * dropped by itself.
 */
using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Shows what surrounds the park on the screen, such as its gate and the way to it: one scene at a time.</summary>
public sealed class LevelLoader : Component, ILevelLoader
{
    private readonly List<SceneObject> loaded = [], loading = [];

    public static ILevelLoader Instance { get; private set; } = null!;

    public void LoadScene(string scene)
    {
        // Scenes still loading count too, so asking twice for the same name doesn't build it
        // twice.
        if (loaded.Concat(loading).Any(level => level.Name == scene)) return;
        UnloadLoadingScenes();
        Clear();
        World.Routines.Start(Load(scene));
    }

    public IEnumerator Load(string level)
    {
        var file = $"scenes/parks/{level}";
        if (!Template.Exists(file))
        {
            Log.Missing($"There is no scene {level} around this park.");
            yield break;
        }
        var scene = Template.Load(file).Create(Object);
        // LoadScene compares this name with the one it is asked for.
        scene.Name = level;
        loading.Add(scene);
        yield return Wait.EndOfFrame;
        // If the scene was dropped during the wait, it is no longer in the list, and a destroyed
        // scene must not become a held one.
        if (loading.Remove(scene)) loaded.Add(scene);
    }

    public void UnloadLoadingScenes() => Drop(loading);

    public void Clear() => Drop(loaded);

    protected override void OnCreate()
    {
        Instance = this;
        var instances = ServiceLocator.GetService<IInstanceManager>();
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ParkMessage>(_ => LoadScene(instances.Current.ParkManager.ParkTemplate.SceneName));
        bus.Subscribe<ParkSwitchedMessage>(message => LoadScene(message.New.ParkManager.ParkTemplate.SceneName));
    }

    private static void Drop(List<SceneObject> scenes)
    {
        scenes.ForEach(static scene => scene.Destroy());
        scenes.Clear();
    }
}
