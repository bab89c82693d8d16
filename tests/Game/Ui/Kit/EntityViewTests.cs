/*
 * Puts entities into UIGameEntityViews and checks where their models stand, how many cameras there
 * are and when an entity is disposed. View and Entity build the two sides, and Look reaches the
 * model in the scene. Time has to pass with Wait before a view counts as loaded.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class EntityViewTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly Mesh mesh = new ClayModel("box").Add(new Box(Palette.Oak, 1, 1, 1)).Build();

    [Fact]
    public void Each_view_shows_its_own_entity_in_a_place_of_its_own()
    {
        var (first, second) = (View(), View());
        var (lion, panda) = (Entity(), Entity());
        (first.GameEntity, second.GameEntity) = (lion, panda);
        Assert.False(first.SceneObjectLoaded);
        screen.Wait(0.1);
        Assert.True(first.SceneObjectLoaded && second.SceneObjectLoaded);
        // The two models stand 50 apart along X, the first view's at 0 and the second's at -50.
        Assert.Equal([0, -50], new[] { lion, panda }.Select(entity => Look(entity).Transform.Position.X));
        Assert.Equal(2, screen.World.FindAll<CameraView>().Count());

        var zebra = Entity();
        // The view disposes the entity it lets go, and the new one takes over place 0.
        first.GameEntity = zebra;
        screen.Wait(0.1);
        Assert.Equal((true, 0), (lion.Disposed, Look(zebra).Transform.Position.X));

        first.Object.ActiveSelf = false;
        Assert.True(zebra.Disposed);
        var third = View();
        third.GameEntity = Entity();
        Assert.Equal(0, Look(third.GameEntity).Transform.Position.X);
        screen.Wait(0.1);
        // Three views exist, but the hidden one no longer adds a camera.
        Assert.Equal(2, screen.World.FindAll<CameraView>().Count());
    }

    public void Dispose() => screen.Dispose();

    private UIGameEntityView View() => screen.Add(new UIGameEntityView { Size = new(200, 200) });

    private GameEntity Entity()
    {
        var look = screen.World.Create("animal");
        look.Add(new ModelRenderer { Mesh = mesh });
        return new GameEntity { Renderer = new MeshRenderModule(screen.Bus) { TemplateInstance = look } };
    }

    private static SceneObject Look(GameEntity entity) => ((MeshRenderModule)entity.Renderer).TemplateInstance!;
}
