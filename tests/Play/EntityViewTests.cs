/*
 * Opens a canvas in the running game, puts a lion into an entity view on it, waits until the view
 * reports its scene object as loaded and takes a picture.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Tests.Play;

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
        // Each look sleeps 20 ms of real time, which loading outside the game's own clock can use.
        game.Until(() => { Thread.Sleep(20); return view.SceneObjectLoaded; }, "the lion is seen");
        game.Run(1);
        game.Picture("animal in a window");
    }
}
