/*
 * Checks the text LogInstances gives for a class that counts its instances and for one that does
 * not.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug;

namespace Halvorn.Tests.Game.Debug;

public sealed class DebuggingTests
{
    [Fact]
    public void Counts_the_objects_of_classes_that_keep_count()
    {
        // Keeps at least one instance alive. Others may exist as well, so any number from 1 up is
        // accepted.
        using var entity = new GameEntity();
        Assert.Matches("^Instances of GameEntity: [1-9][0-9]*$", Debugging.LogInstances(typeof(GameEntity)));
        Assert.Equal("Instances of DebuggingTests cannot be determined", Debugging.LogInstances(GetType()));
    }
}
