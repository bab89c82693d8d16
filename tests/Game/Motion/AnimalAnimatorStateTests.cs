using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Motion.Animators;

namespace Halvorn.Tests.Game.Motion;

public sealed class AnimalAnimatorStateTests
{
    [Theory]
    [InlineData(0, 1, 0.1f, 0.1f, 0.2f)]
    [InlineData(1, 0, 0.1f, 0.7f, 0.8f)]
    [InlineData(0, 1, 5, 1, 1)]
    public void It_speeds_up_slows_down_and_turns_each_at_its_own_rate(float from, float to, float seconds, float velocity, float direction)
    {
        var state = new AnimalAnimatorState(Velocity: from, Direction: from)
            .Towards(new(Velocity: to, Direction: to), agility: 2, acceleration: 1, deceleration: 3, seconds);
        Assert.Equal(velocity, state.Velocity, 0.001f);
        Assert.Equal(direction, state.Direction, 0.001f);
    }

    /// <summary>Without a figure it faces along x, so that its right is towards -y.</summary>
    [Theory]
    [InlineData(false, 0, -0.04f, 0, 0, 0.4f)]
    [InlineData(false, 0, -0.1f, 0.5f, 0, 1)]
    [InlineData(true, 0, 0.2f, 1, 0, -1)]
    [InlineData(true, 1, -0.5f, 0, 0.46f, 1)]
    [InlineData(false, 1, -0.5f, 1, 0, 1)]
    public void A_push_makes_it_step_aside_but_one_from_behind_only_turns_it_while_it_walks(
        bool walking, float x, float y, float force, float direction, float toTheRight)
    {
        var (animal, motion) = (new GameEntity(), new AnimalMotionModule(null!));
        animal.Spatial = new SpatialModule(animal);
        animal.Spatial.Init(3, 3, new CellSet(0, 0, 1, 1));
        animal.AddModule(motion);
        motion.Progressive = walking;

        motion.FollowExternalPush(new(x, y));
        var state = motion.GetActorAnimatorState();
        Assert.Equal(force, state.Force, 0.02f);
        Assert.Equal(direction, state.Direction, 0.02f);
        Assert.Equal(toTheRight, state.Move.X, 0.02f);
    }
}
