using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas;

/// <summary>Brings events to the components of objects. Code can send them too, as if the player had done something.</summary>
public static class Delivery
{
    /// <summary>The nearest object, this one or one above it, with a running component of a kind.</summary>
    public static SceneObject? Nearest<T>(this SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at.Has<T>()) return at;
        return null;
    }

    /// <summary>Calls all running components of a kind on this object. One that fails doesn't keep it from the others.</summary>
    public static void Tell<T, TValue>(this SceneObject? thing, TValue value, Action<T, TValue> call) where T : class
    {
        if (!thing.Exists()) return;
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is not T target || !thing.Components[i].Running) continue;
            try { call(target, value); }
            catch (Exception error) { Log.Exception(error); }
        }
    }

    /// <summary>Asks upward, beginning with this object, until one says that it took care.</summary>
    public static bool Climb<T, TValue>(this SceneObject? from, TValue value, Func<T, TValue, bool> call) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is not T target || !at.Components[i].Running) continue;
                try
                {
                    if (call(target, value)) return true;
                }
                catch (Exception error)
                {
                    Log.Exception(error);
                    return true;
                }
            }
        return false;
    }

    internal static bool Has<T>(this SceneObject thing) where T : class
    {
        for (var i = 0; i < thing.Components.Count; i++)
            if (thing.Components[i] is T && thing.Components[i].Running) return true;
        return false;
    }
}
