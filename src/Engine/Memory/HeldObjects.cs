using Halvorn.Engine.Animation;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Memory;

/// <summary>
/// Finds everything that the engine keeps in memory: objects with their components, models, pictures, sounds and motions. It goes from one
/// thing to the next as they refer to each other, which takes a moment.
/// </summary>
public static class HeldObjects
{
    /// <param name="services">What others refer to but don't own, such as the services of the game.</param>
    public static List<HeldObject> Find(params ReadOnlySpan<object> services)
    {
        var (walk, found) = (new HeapWalk(IsHeld), new List<HeldObject>());
        walk.Measure(World.Current);
        foreach (var service in services) walk.Measure(service);
        while (walk.Met.TryDequeue(out var thing)) found.Add(new(thing, NameOf(thing), walk.Measure(thing) + OnCard(thing)));
        return found;
    }

    private static bool IsHeld(object thing) =>
        thing is SceneObject or Component or Mesh or Texture or RenderTexture or Sprite or Sound or Clip or Material or IShader or Bundle or Template;

    /// <summary>What is only in the memory of the graphics card, in bytes.</summary>
    private static long OnCard(object thing) => thing is RenderTexture picture ? 4L * picture.Width * picture.Height : 0;

    private static string NameOf(object thing) => thing switch
    {
        SceneObject it => it.Name,
        Component { IsOnObject: true } it => it.Object.Name,
        Mesh it => it.Name,
        Sprite it => it.Name,
        Sound it => it.Name,
        Clip it => it.Name,
        Material it => it.Name,
        _ => "",
    };
}
