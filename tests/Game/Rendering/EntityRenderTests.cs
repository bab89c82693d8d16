/*
 * Checks how entities of the park get their models: where these stand, which parts a state shows,
 * how loading is retried and what pooled objects carry over. A ParkStage supplies the world, the
 * bus, the entity manager and the renderer, and Wait lets its time pass. Add puts an entity into
 * the park at once, while Make only builds it, so that modules can be added before
 * EntityManager.AddEntity has it rendered. Results are read from the scene, through park.Seen or
 * the small helpers at the end.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.VisualStates;

namespace Halvorn.Tests.Game.Rendering;

public sealed class EntityRenderTests : IDisposable
{
    private const string Tree = """<component id="model" type="object" skin="tree"/>""";

    private readonly ParkStage park = new();

    public void Dispose() => park.Dispose();

    /// <summary>
    /// The area is 2 by 1 cells with its corner at (7, 5), and the model belongs in the middle of
    /// the turned area. At 90 degrees that is 1 by 2 cells, so the middle is (7.5, 0, 6). The yaw
    /// is brought into 0 to 360 first, because the same turn may be reported as -90 or as 270.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(90, 1, 2)]
    [InlineData(180, 2, 1)]
    [InlineData(270, 1, 2)]
    public void A_model_stands_over_its_cells_however_it_is_turned(float rotation, int width, int depth)
    {
        var place = Place(park.Add(Tree, new(0, 0, 2, 1), 7, 5, rotation));
        Assert.Equal(new Vector3(7 + width / 2f, 0, 5 + depth / 2f), Round(place.Position));
        Assert.Equal(rotation, (MathF.Round(place.Yaw) + 360) % 360);
    }

    /// <summary>
    /// The offset is half the turned area, seen along the axes of the turned object. A 3 by 2 area
    /// turned by 90 degrees covers 2 by 3 cells, half of which is (1, 1.5), and turning that back
    /// by 90 degrees gives (-1.5, 1). A lag as large as the rotation leaves the unturned half,
    /// (1.5, 1).
    /// </summary>
    [Theory]
    [InlineData(0, 1.5f, 1)]
    [InlineData(90, -1.5f, 1)]
    [InlineData(180, -1.5f, -1)]
    public void An_offset_adds_to_the_place_of_its_node_and_a_lag_undoes_the_turn(float rotation, float x, float z)
    {
        var spatial = park.Make(Tree, new(0, 0, 3, 2), 7, 5, rotation).Spatial;
        var node = park.World.Create("model");
        node.Transform.LocalPosition = new Vector3(0, 4, 10);
        var offset = node.Add<GameObjectOffset>();
        offset.AdjustOffset(spatial, 0);
        Assert.Equal(new Vector3(x, 4, 10 + z), Round(node.Transform.LocalPosition));
        // The second call has to replace the first offset, not add to it: from the node's own (0,
        // 4, 10) it comes to (1.5, 4, 11) again.
        offset.AdjustOffset(spatial, rotation);
        Assert.Equal(new Vector3(1.5f, 4, 11), Round(node.Transform.LocalPosition));
    }

    /// <summary>
    /// One tree is there before the ground is and has to be put on it afterwards, the other is
    /// added when the ground is known. Both are compared with the height at (9, 9), which works
    /// because the bed is level between their cells.
    /// </summary>
    [Fact]
    public void In_a_pond_things_stand_on_the_bed()
    {
        var early = park.Add(Tree, null, 9, 9);
        var ground = park.World.Create("ground").Add(new Ground(20, 20, new GroundKind(GroundStyle.Soil, 0, 0)));
        ground.Lay(GroundLayer.Floor, new GroundKind(GroundStyle.Water, 0, 0), 5, 5, 10, 10);
        park.Bus.Publish(new ParkMessage(this, new VOPark()));
        park.Wait();
        Assert.All([early, park.Add(Tree, null, 10, 9)], thing => Assert.Equal(ground.HeightAt(9, 9), Place(thing).Position.Y));
        Assert.True(ground.HeightAt(9, 9) < Ground.WaterLevel);
    }

    /// <summary>
    /// In the first move the entity's cells change but its model stays at the middle of cell (0,
    /// 0). Only in the state Placing does the model go along, and it does so at once, without a
    /// Wait.
    /// </summary>
    [Fact]
    public void What_the_player_places_follows_and_all_else_stays()
    {
        var tree = park.Add(Tree);
        tree.Spatial.MoveTo(Cell.GetCell(3, 3));
        Assert.Equal(new Vector3(0.5f, 0, 0.5f), Round(Place(tree).Position));
        tree.CurrentState = GameEntityState.Placing;
        tree.Spatial.MoveTo(Cell.GetCell(4, 4));
        Assert.Equal(new Vector3(4.5f, 0, 4.5f), Round(Place(tree).Position));
    }

    [Fact]
    public void What_lies_about_gives_way_to_what_stands_there_until_that_is_gone()
    {
        park.Load("""
            <scatterobjects>
              <scatterobject type="zaz" skin="pebbles" rate="1"><occupation><cell x="0" y="0"/></occupation></scatterobject>
              <scatterobject type="zaz" skin="rock" rate="1" borderWidth="1"><occupation><cell x="0" y="0"/></occupation></scatterobject>
            </scatterobjects>
            """);
        var meadow = park.Add("""<component id="scattered" type="scatterobject"/>""", new(0, 0, 5, 5));
        Assert.Equal(["pebbles", "rock"], park.Seen(meadow).Order());
        var rock = park.Renderer.GetSceneObjectByEntity(meadow)!.FindAllBelow<Model>().Single(model => model.Object.Name == "rock");
        // Cutting off the fraction turns the middle of a cell into its number, so 2.5 becomes cell
        // 2.
        var (x, y) = ((int)rock.Transform.Position.X, (int)rock.Transform.Position.Z);

        // The burrow stands beside the rock, within its borderWidth of 1, and that is enough to
        // drive it away. Nothing is asked about the pebbles here, since they have no border and
        // may lie in that very cell.
        var burrow = park.Add(Tree, null, x + 1, y);
        Assert.DoesNotContain("rock", park.Seen(meadow));
        burrow.Spatial.MoveTo(Cell.GetCell(9, 9));
        park.Wait();
        Assert.Equal(2, park.Seen(meadow).Count());
        // On the rock's own cell the burrow can't meet the pebbles, because two scattered things
        // don't share a cell, so exactly these must be left.
        burrow.Spatial.MoveTo(Cell.GetCell(x, y));
        park.Wait();
        Assert.Equal(["pebbles"], park.Seen(meadow));
        park.EntityManager.RemoveEntity(burrow);
        park.Wait();
        Assert.Equal(2, park.Seen(meadow).Count());
    }

    [Fact]
    public void A_pack_that_fails_is_asked_for_again_after_longer_and_longer_waits()
    {
        park.Offline = true;
        var tree = park.Add(Tree);
        // With waits of 1, 2, 4 and 8 seconds the requests come at about 0, 1, 3, 7 and 15
        // seconds, so 16 seconds hold five requests and four gaps.
        park.Wait(16);
        var waits = park.Asked.Zip(park.Asked.Skip(1), static (before, after) => Math.Round(after - before)).ToArray();
        Assert.Equal([1, 2, 4, 8], waits);
        park.Offline = false;
        // If the doubling goes on, the next request is due 16 seconds after the one at 15, at 31.
        // Waiting until 33 reaches it.
        park.Wait(17);
        Assert.Equal(["tree"], park.Seen(tree));
    }

    /// <summary>
    /// In the main park the flag and the bench are left out by includeIn and excludeFrom, and the
    /// site waits for its state. The part for "open" belongs to the ocean only, so that state finds
    /// nothing of its own here and falls back to the house.
    /// </summary>
    [Fact]
    public void The_parts_of_its_state_are_seen_and_otherwise_the_usual_ones()
    {
        var house = park.Add("""
            <component id="house" type="object" skin="house"/>
            <component id="flag" type="object" skin="flag" includeIn="ocean"/>
            <component id="bench" type="object" skin="bench" excludeFrom="main"/>
            <component id="constructionsite" type="object" skin="site"/>
            <component id="open" type="object" skin="party" state="open" includeIn="ocean"/>
            """);
        Assert.Equal(["house"], park.Seen(house));
        house.Renderer.State = "under_construction";
        park.Wait();
        Assert.Equal(["site"], park.Seen(house));
        house.Renderer.State = "open";
        park.Wait();
        Assert.Equal(["house"], park.Seen(house));
    }

    [Fact]
    public void A_house_stands_there_until_its_scaffolding_is_pressed()
    {
        const string stand = "building_store_drink_small", scaffolding = "building_store_drink_small_upgrading";
        var house = park.Add($"""
            <component id="model" type="object" skin="{stand}"/>
            <component id="upgrading" type="object" skin="{scaffolding}" state="upgrading"/>
            """);
        // The state changes while background chores rest, so the scaffolding can't be ready yet
        // and the old model has to stay in sight.
        Chores.RestDuring(() => house.Renderer.State = "upgrading");
        park.Wait();
        Assert.Equal([stand], park.Seen(house));
        // The chores must have finished before the main thread can take over their results, and
        // only then can the new model replace the old one.
        Chores.WaitForAll();
        park.World.System<MainThread>().Run();
        park.Wait();
        Assert.Equal([scaffolding], park.Seen(house));
    }

    /// <summary>
    /// Both entities have requests open when things change: the house gets another state and the
    /// other tree is removed. The late tree must then neither join the site nor leave an object
    /// behind, so a single GameEntityComponent is left in the world.
    /// </summary>
    [Fact]
    public void Parts_that_come_late_are_not_added_to_those_that_took_their_place()
    {
        park.Offline = true;
        var house = park.Add($"""{Tree}<component id="constructionsite" type="object" skin="site"/>""");
        house.Renderer.State = "under_construction";
        var gone = park.Add(Tree);
        park.EntityManager.RemoveEntity(gone);
        park.Offline = false;
        park.Wait(5);
        Assert.Equal(["site"], park.Seen(house));
        Assert.Single(park.World.FindAll<GameEntityComponent>());
    }

    [Fact]
    public void A_model_that_is_used_again_keeps_nothing_of_its_last_entity()
    {
        park.Templates["lamp"] = """
            <Object><GameObjectOffset/><VisualGameEntityBinding/><Model/><VisualStateComponent required-state-flags="lit"/></Object>
            """;
        const string lamp = """<component id="lamp" type="object" skin="lamp"/>""";
        var first = park.Make(lamp, new(0, 0, 1, 1));
        var switched = new Switch("lit") { On = true };
        first.AddModule(switched);
        park.EntityManager.AddEntity(first);
        park.Wait();
        var model = ModelOf(first);
        Assert.True(model.Enabled);
        switched.On = false;
        Assert.False(model.Enabled);
        model.Material = new Material("red");
        // Removal gives the model back while it is disabled and red, which are the two traces the
        // second lamp must not show.
        park.EntityManager.RemoveEntity(first);

        var second = park.Make(lamp, new(0, 0, 1, 1));
        second.AddModule(new Switch("lit") { On = true });
        park.EntityManager.AddEntity(second);
        park.Wait();
        Assert.Same(model, ModelOf(second));
        Assert.Same(Material.Plain, model.Material);
        // The switch of the removed entity is thrown once more. Had the model kept its
        // subscription, turning this off would disable it although its new entity is lit.
        switched.On = true;
        switched.On = false;
        Assert.True(model.Enabled);
    }

    [Fact]
    public void A_bath_looks_dirty_while_it_is()
    {
        // The template names no parts for the states, so "dirty" and "not dirty" have to come from
        // the model of this skin itself. It is loaded beforehand, so that the parts are there when
        // the entity is shown.
        const string bath = "object_clean_grass";
        park.Templates[bath] = "<Object><GameObjectOffset/><Model/><VisualGameEntityBinding/></Object>";
        park.World.System<ModelStore>().LoadThing(bath).Wait();
        var entity = park.Make($"""<component id="model" type="object" skin="{bath}"/>""", new(0, 0, 2, 2));
        var dirt = new Switch("dirty");
        entity.AddModule(dirt);
        park.EntityManager.AddEntity(entity);
        park.Wait();
        Assert.Equal([bath, "not dirty"], SeenParts());
        dirt.On = true;
        Assert.Equal([bath, "dirty"], SeenParts());

        IEnumerable<string> SeenParts() => park.Renderer.GetSceneObjectByEntity(entity)!.FindAllBelow<ModelRenderer>()
            .Where(static model => model.Enabled).Select(static model => model.Object.Name);
    }

    [Fact]
    public void What_hangs_on_a_figure_can_be_taken_off_and_used_again()
    {
        park.Templates["visitor"] = """
            <Object><Model/><Object name="Head"><AttachmentController attachment-id="Head"/></Object></Object>
            """;
        var visitor = park.Make("""<component id="visitor" type="object" skin="visitor"/>""", new(0, 0, 1, 1));
        var things = new AttachmentModule(ServiceLocator.GetService<IGameObjectPool>(), park.Bus);
        var announced = new List<SceneObject>();
        park.Bus.Subscribe<AttachMessage>(message => announced.Add(message.AttachedSceneObject));
        visitor.AddModule(things);
        park.EntityManager.AddEntity(visitor);
        park.Wait();
        var head = things.GetAttachmentPosition("Head")!;

        // An unknown place and an unknown thing are passed over without an exception and leave the
        // head empty.
        things.Attach("CryEffect", "Foot");
        things.Attach("Nothing", "Head");
        Assert.Empty(head.Children);
        things.Attach("CryEffect");
        things.Attach("CryEffect", "Head");
        var tears = Assert.Single(head.Children);
        // Four calls have led to two messages, and the latest carries the object that now hangs on
        // the head.
        Assert.Equal((2, tears), (announced.Count, announced[^1]));
        Assert.Same(tears, things.Detach("CryEffect", disable: true));
        Assert.False(tears.Active);
        // One Detach is enough after both successful calls, so a second finds nothing and returns
        // null.
        Assert.Null(things.Detach("CryEffect", disable: true));
    }

    private ModelRenderer ModelOf(GameEntity entity) => park.Renderer.GetSceneObjectByEntity(entity)!.FindBelow<ModelRenderer>()!;

    /// <summary>
    /// Only for entities that are drawn by a MeshRenderModule and already have their template
    /// instance; before that there is no place to read.
    /// </summary>
    private static Transform Place(GameEntity entity) => ((MeshRenderModule)entity.Renderer).TemplateInstance!.Transform;

    /// <summary>
    /// Turning leaves tiny remainders in floats, such as 0.49999997 for 0.5, which would spoil an
    /// exact comparison of vectors.
    /// </summary>
    private static Vector3 Round(Vector3 place) => new(MathF.Round(place.X, 3), MathF.Round(place.Y, 3), MathF.Round(place.Z, 3));

    /// <summary>
    /// A state that a test turns on and off by hand. It answers for its one flag and denies all
    /// others, even while it is on.
    /// </summary>
    private sealed class Switch(string flag) : IVisualStateProvider
    {
        public event VisualStateChangedEvent? OnStateChanged;

        public bool On
        {
            get;
            set
            {
                // The value is stored before the event goes out, because listeners ask
                // HasVisualState again from within it. The event is also raised when the value
                // stays the same.
                field = value;
                OnStateChanged?.Invoke();
            }
        }

        public bool HasVisualState(string asked) => asked == flag && On;
    }
}
