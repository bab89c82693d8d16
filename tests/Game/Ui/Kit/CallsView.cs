using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Tests.Game.Ui.Kit;

/// <summary>Notes every call that comes to it, and the object that it is about.</summary>
public sealed class CallsView : Component, IInvoke
{
    public SceneObject Cage = null!;

    public List<string> Calls { get; } = [];

    public void Invoke(string name, object?[] parameters) => Calls.Add($"{name} {parameters.OfType<SceneObject>().Single().Name}");
}
