using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Tests.Play.Needs;

/// <summary>What a player does with the panels of needs.</summary>
public static class CareHands
{
    extension(TestGame game)
    {
        /// <summary>The one that shows, if any does.</summary>
        public NeedWidget? CarePanel => game.Host.World.FindAll<NeedWidget>().SingleOrDefault(static panel => panel.Session is not null);

        /// <summary>Clicks the pin of a thing, and waits until the camera is there.</summary>
        public T OpenCare<T>(GameEntity thing) where T : NeedWidget
        {
            game.Until(() => TestGame.PinOf(thing) is not null, "a need calls");
            game.ClickPin(thing);
            game.Run(0.5);
            return Assert.IsType<T>(game.CarePanel, exactMatch: false);
        }

        /// <summary>Pulls an item out of its panel and lets the button go: it stays on the pointer.</summary>
        public void Take(NeedDragContainer item)
        {
            var from = WorldGUIUtils.ToScreenPoint(item.Picture);
            game.Player.Drag(from, from - new Vector2(60, 0), 0.1);
            game.Run(0.1);
        }

        /// <summary>Brings the pointer over a place of the park, in one leap.</summary>
        public void PointAt(Vector3 place)
        {
            game.Player.Point(PixelOf(place));
            game.Run(0.1);
        }

        /// <summary>Brings what he holds to an animal.</summary>
        public void Serve(AnimalDataProvider animal) => game.PointAt(animal.Middle());
    }

    public static Vector2 PixelOf(Vector3 place) => ParkInputComponent.Instance.CameraComponent.View.ToScreen(place).AsVector2();
}
