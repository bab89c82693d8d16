using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Cleaning;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Needs.Playing;
using Halvorn.Fennic.Features.Rehab.Petting;
using Halvorn.Fennic.Features.Rehab.Playing;
using Halvorn.Fennic.Features.Rehab.Washing;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Tests.Play.Needs;

/// <summary>What a player does with the panels of needs.</summary>
public static class CareHands
{
    /// <summary>After so many he looks from elsewhere.</summary>
    private const int Tries = 8;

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

        /// <summary>One stroke of the sponge, with the button down, and the time until another one counts.</summary>
        public void Wipe(DirtComponent dirt)
        {
            var at = PixelOf(dirt.Transform.Position);
            game.Player.Drag(at - new Vector2(8, 0), at + new Vector2(8, 0), 0.1);
            game.Run(0.5);
        }

        /// <summary>What is left of it on the ground.</summary>
        public List<DirtComponent> Dirt => [.. game.Host.World.FindAll<DirtComponent>().Where(static dirt =>
            dirt.Object.Active && !dirt.IsGone && !(dirt.Twin?.Transform.Position.Y < dirt.Transform.Position.Y))];

        /// <summary>Does one step of what the open panel asks for: feeds an animal, wipes a piece away, or plays once.</summary>
        public void CareOnce()
        {
            switch (game.CarePanel)
            {
                case FeedingWidget { Session: { } session }:
                    game.Serve(session.Residents.First(static animal => animal.Data.ActiveNeeds[NeedType.Food]));
                    break;
                case PlayWidget { Game: { } toys }:
                    var place = toys.Toys.OfType<PlayBubblesModule>().FirstOrDefault(static toy => !toy.HasBurst)?.Column.Middle;
                    game.Player.Click(PixelOf(place ?? toys.Session.Enclosure.Owner.Spatial.Middle()));
                    game.Run(toys.HasBubbles ? 0.7 : 0.3);
                    break;
                case AnimalPlayWidget:
                    game.Player.Click(new Vector2(400, 400));
                    game.Run(0.3);
                    break;
                case AnimalWidget { Session.Module: AnimalNeedModule { Animal: var patient } } panel:
                    if (panel is PetWidget) game.Player.Hold(PixelOf(patient.Middle()), 0.8);
                    else game.Serve(patient);
                    break;
                default:
                    // Other enclosures may be dirty, too.
                    var home = game.CarePanel!.Session!.Enclosure.Owner.Spatial;
                    var dirt = game.Dirt.First(dirt => home.Occupies(Cell.GetCell(
                        (int)dirt.Transform.Position.X, (int)dirt.Transform.Position.Z)));
                    for (var stroke = 0; stroke < dirt.RequiredTouches && !dirt.IsGone; stroke++) game.Wipe(dirt);
                    break;
            }
        }

        /// <summary>Goes on until the bar is full. The panel is still there then.</summary>
        public void FillBar()
        {
            static bool IsFull(NeedWidget panel) =>
                panel is AnimalCareWidget ? panel.GetProgress() > 0 : panel.Progress.CurrentAmount >= panel.Progress.MaxAmount;

            for (var steps = 0; game.CarePanel is { } panel && !IsFull(panel); steps++)
            {
                Assert.True(steps < 3 * Tries, "The bar doesn't fill.");
                // What he cares for may be below a button.
                if (steps == Tries) game.Step(Key.Left);
                if (steps == 2 * Tries) game.Step(Key.Right);
                game.CareOnce();
            }
        }

        /// <summary>Moves on a little in the park.</summary>
        private void Step(Key way)
        {
            var end = game.Now.AddSeconds(0.5);
            game.Player.Keep(way, () => game.Now < end);
        }

        public void FinishCare()
        {
            game.FillBar();
            if (game.CarePanel is AnimalCareWidget) game.Player.Click(new Vector2(200, 400));
            game.Until(() => game.CarePanel is null, "the panel has closed", 2);
        }
    }

    public static Vector2 PixelOf(Vector3 place) => ParkInputComponent.Instance.CameraComponent.View.ToScreen(place).AsVector2();
}
