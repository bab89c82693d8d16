/*
 * Exercises GameEntity through a Recorder module that writes state changes and its own disposal
 * into a list of calls. xUnit builds a new instance of the class for each test, so entity and
 * calls start empty each time. Recorder and test share that list, which makes the order of calls
 * something a test can compare. Modules, states, disposal and the registry of type names are
 * covered in turn, the last one through Kind.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Spatial;

namespace Halvorn.Tests.Core.Entities;

public sealed class GameEntityTests
{
    private readonly GameEntity entity = new();
    private readonly List<string> calls = [];

    [Fact]
    public void A_new_entity_sees_an_empty_world()
    {
        Assert.Equal(GameEntityState.Undefined, entity.CurrentState);
        Assert.Null(entity.GetModule<object>());
        Assert.Empty(entity.EntityManager.GetEntities());
        Assert.Null(entity.EntityManager.GetGroundEntity(Cell.Empty));
    }

    [Fact]
    public void Modules_are_found_by_type_in_the_order_in_which_they_joined()
    {
        Recorder first = new("first", calls), second = new("second", calls);
        entity.AddModule("a text");
        entity.AddModule(first);
        // The enumeration is started before the second recorder joins and must end after the
        // first. A module added halfway therefore does not show up in a loop that is already
        // running.
        var found = entity.GetModules<Recorder>().GetEnumerator();
        Assert.True(found.MoveNext());
        entity.AddModule(second);
        Assert.False(found.MoveNext());

        Assert.Same(entity, first.Owner);
        Assert.Same(first, entity.GetModule<IGameEntityModule>());
        Assert.Equal([first, second], entity.GetModules<IDisposable>());
        Assert.True(entity.HasModule(typeof(string)));
        Assert.False(entity.HasModule<ISpatialModule>());

        // The list starts with three entries and ends with two, so GetModules replaces the old
        // content instead of appending to it.
        var filled = new List<Recorder> { first, first, first };
        entity.GetModules(filled);
        Assert.Equal([first, second], filled);
    }

    [Fact]
    public void Listeners_behind_one_that_sets_a_state_hear_of_the_newer_one()
    {
        var first = new Recorder("first", calls) { WhenPlacing = () => entity.CurrentState = GameEntityState.Hidden };
        entity.AddModule(first);
        entity.AddModule(new Recorder("second", calls));
        // Undefined is already the current state, yet both recorders hear of it: the setter
        // notifies even when the value stays the same.
        entity.CurrentState = GameEntityState.Undefined;
        entity.CurrentState = GameEntityState.Placing;
        // The first recorder answers Placing by setting Hidden, which runs a whole round (Placing
        // to Hidden, for both) inside the outer one. When the outer round goes on to the second
        // recorder, it keeps its old state Undefined but passes the current state Hidden, not
        // Placing.
        Assert.Equal(
        [
            "first Undefined Undefined", "second Undefined Undefined",
            "first Undefined Placing", "first Placing Hidden", "second Placing Hidden", "second Undefined Hidden",
        ], calls);
    }

    [Fact]
    public void Removed_modules_are_disposed_and_let_go()
    {
        Recorder first = new("first", calls), second = new("second", calls);
        foreach (var module in (object[])[first, "a text", second]) entity.AddModule(module);
        entity.RemoveModules<Recorder>();
        Assert.Equal(["first disposed", "second disposed"], calls);
        Assert.Null(first.Owner);
        Assert.Equal(["a text"], entity.GetModules<object>());
    }

    [Fact]
    public void Disposing_takes_the_modules_along_once()
    {
        var module = new Recorder("module", calls);
        entity.AddModule(module);
        entity.Renderer = new SpriteRenderModule();
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.CurrentState = GameEntityState.Default;
        // Drops the record of the change to Default, so that only what disposal causes is
        // compared.
        calls.Clear();

        entity.Dispose();
        entity.Dispose();
        // No state change is heard, although CurrentState goes back from Default to Undefined.
        Assert.Equal(["module disposed"], calls);
        Assert.Null(module.Owner);
        Assert.Equal((true, GameEntityState.Undefined), (entity.Disposed, entity.CurrentState));
        Assert.Null(entity.GetModule<object>());
        Assert.Null(entity.Renderer);
        Assert.Null(entity.Spatial);
    }

    [Fact]
    public void There_is_one_type_for_each_name()
    {
        // Kind.Animals is read before the cast runs, so the static fields of Kind are set and the
        // name is registered by the time it is looked up.
        Assert.Same(Kind.Animals, (GameEntityType)"animals");
        Assert.False(Kind.Animals.Equals("animals"));
        var again = Assert.Throws<InvalidOperationException>(() => new Kind("animals"));
        Assert.Equal("GameEntityType animals already exists!", again.Message);
        var missing = Assert.Throws<InvalidCastException>(() => (GameEntityType)"dragons");
        Assert.Equal("Cannot cast dragons to GameEntityType!", missing.Message);
    }

    private sealed class Recorder(string name, List<string> calls) : IGameEntityModule, IGameEntityStateListener, IDisposable
    {
        public GameEntity Owner { get; set; } = null!;
        public Action? WhenPlacing { get; init; }

        public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
        {
            calls.Add($"{name} {oldState} {newState}");
            // Reacts to Placing only. The Hidden that it sets comes back here as a nested call and
            // must not set a state again.
            if (newState == GameEntityState.Placing) WhenPlacing?.Invoke();
        }

        public void Dispose() => calls.Add($"{name} disposed");
    }
}
