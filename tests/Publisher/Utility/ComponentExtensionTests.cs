/*
 * Checks that copying a component onto another object keeps its runtime class and its set members,
 * using a small pair of classes that note their state on creation.
 */
using Halvorn.Engine.Scene;
using Marvet.Extensions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ComponentExtensionTests
{
    [Fact]
    public void A_copy_is_of_the_same_class_and_is_created_with_all_that_was_set()
    {
        var world = new Stage().World;
        Animal lion = world.Create("first").Add(new Lion { Name = "Leo", Mane = 3 });
        var copy = Assert.IsType<Lion>(lion.CopyComponent(world.Create("second")));
        Assert.Equal(("second", "Leo 3"), (copy.Object.Name, copy.CreatedAs));
    }

    private class Animal : Component
    {
        public string Name = "";
    }

    private sealed class Lion : Animal
    {
        public int Mane { get; set; }
        public string? CreatedAs { get; private set; }

        /// <summary>
        /// Records what the members held when OnCreate ran; a Lion with nothing set would give "
        /// 0".
        /// </summary>
        protected override void OnCreate() => CreatedAs = $"{Name} {Mane}";
    }
}
