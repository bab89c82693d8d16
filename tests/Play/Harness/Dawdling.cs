/*
 * Leaves the hooks it overrides empty and border scrolling off, so a derived mode adds only what
 * it observes.
 */
using Halvorn.Core.Input;

namespace Halvorn.Tests.Play.Harness;

/// <summary>An input mode in which nothing happens.</summary>
internal class Dawdling : InputMode
{
    public override bool ShouldScrollAtBorder => false;

    public override void Start() { }

    protected override void CommitInternal() { }

    protected override void CancelInternal() { }

    protected override void CleanUp() { }
}
