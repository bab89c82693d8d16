using Halvorn.Engine.Scene;

namespace Halvorn.Tests.Engine;

/// <summary>Does something in each update.</summary>
internal sealed class EachFrame(Action call) : Component
{
    protected override void OnUpdate(float seconds) => call();
}
