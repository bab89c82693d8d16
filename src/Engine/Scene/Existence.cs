using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Engine.Scene;

/// <summary>Whether a thing that somebody still holds is there at all.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { Destroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { Destroyed: false };
}
