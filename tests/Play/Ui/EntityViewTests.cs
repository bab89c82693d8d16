/*
 * Shows a lion in a UIGameEntityView on a canvas made by the test, once for a picture and once to
 * check the camera. Both tests assign the entity first and then wait for SceneObjectLoaded, as the
 * model isn't there at once.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Tests.Play.Ui;

/// <summary>What windows show of the park's inhabitants.</summary>
public sealed class EntityViewTests : PlayTest
{
    [Fact]
    public void Animal_lives_in_a_window()
    {
        game.Start();
        var canvas = game.Host.World.Create("window").Add(new CanvasRoot { Order = 1000 });
        var view = canvas.Object.Create("animal").Add(new UIGameEntityView { Size = new(400, 400) });
        view.GameEntity = UIGameEntityRenderer.CreateSceneObject(GameEntityTypeZaz.ANIMALS, "animal_lion", "male", null);
        game.Until(() => view.SceneObjectLoaded, "the lion is seen");
        game.Run(1);
        game.Picture("animal in a window");
    }

    [Fact]
    public void An_animal_may_say_from_where_it_is_seen()
    {
        game.Start();
        var canvas = game.Host.World.Create("window").Add(new CanvasRoot());
        var view = canvas.Object.Create("animal").Add(new UIGameEntityView { Size = new(99) });
        view.GameEntity = UIGameEntityRenderer.CreateSceneObject(GameEntityTypeZaz.ANIMALS, "animal_lion", "male", null);
        // The settings go on the model's own instance, before the wait, so that they are there
        // when the view has loaded.
        var lion = ((MeshRenderModule)view.GameEntity.Renderer!).TemplateInstance!;
        lion.Add(new UIGameEntityCameraSettings { Position = new(0, 1, 3), Rotation = new(10, 180, 0) });
        game.Until(() => view.SceneObjectLoaded, "the lion is seen");
        var camera = game.Host.World.Find("PreviewCam")!.Transform;
        Assert.Equal(new(0, 1, 3), camera.Position - lion.Transform.Position);
        // Turned by 180 degrees and tilted by 10, the camera looks along negative Z with about
        // -0.98, back towards the lion.
        Assert.True(camera.Forward.Z < -0.9f);
    }
}
