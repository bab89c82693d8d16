/*
 * Gives TestGame the moves of a player who places things, so that tests can speak of cells and
 * product names. TakeOut replaces the drag out of a window: it builds the construction control for
 * the product's category, starts the input mode made by it and, if asked, lets go at once. Ghost
 * and Marks then read what is going on from the running game, as no state is kept here. Build goes
 * all the way to the confirmed thing, and NothingIsBeingPlaced tells whether a placement has ended
 * without leaving traces.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Fennic.Features.Animals.Placing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play.Placing;

/// <summary>What a player does to move and place things.</summary>
public static class PlacingHands
{
    extension(TestGame game)
    {
        /// <summary>What is being moved or placed.</summary>
        public GameEntity Ghost => Assert.IsType<MoveEntityInputMode>(game.Service<IInputManager>().GetCurrentInputMode(), false).Entity;

        public CellOverlayRenderComponent Marks => game.Host.World.Find<CellOverlayRenderComponent>()!;

        /// <summary>Chooses "Move" in the menu of a thing.</summary>
        public GameEntity PickUp(GameEntity thing)
        {
            // The menu has to be open before its entry can be clicked, and the run gives the
            // placing mode time to start. The caller gets back the entity he passed in.
            game.Click(thing);
            game.Click("icon_drehen_verschieben");
            game.Run(0.6);
            return thing;
        }

        /// <summary>Pulls a product out of its window. Let go where it doesn't fit, it goes to the nearest place where it does.</summary>
        public void TakeOut(string thing, int x, int y, bool buy = false, bool letGo = true)
        {
            var products = game.Service<IProductManager>();
            var product = products.GetTemplate($"product_{thing}");
            // A stack that still holds something goes first, since one product can lie in several
            // stacks. If there is none, the lookup by name ignores the info, which is the way to
            // things that are bought.
            var stack = products.GetWarehouse().GetProducts().FirstOrDefault(stack => product.Id.Equals(stack.ProductId) && stack.Count > 0)
                ?? products.GetWarehouse().GetProduct($"product_{thing}", ignoreInfoMatch: true);
            // What has no case of its own is treated as a decoration. A product without a
            // construction plan fails here.
            EntityConstructionControl control = product.GetExtensionData<IConstructionPlan>()!.Category switch
            {
                ConstructionCategory.Building => new BuildingConstructionControl(product, buy, stack),
                ConstructionCategory.EnclosureObject => new EnclosureObjectConstructionControl(product, buy, stack),
                ConstructionCategory.Enclosure => new EnclosureConstructionControl(product, buy, stack),
                ConstructionCategory.Ground => new GroundConstructionControl(product, buy, stack),
                ConstructionCategory.EnclosureDeco => new EnclosureDecoConstructionControl(product, buy, stack),
                ConstructionCategory.Animal => new AnimalConstructionControl(product, buy, stack),
                ConstructionCategory.NPC => new NPCConstructionControl(product, buy, stack),
                _ => new DecorationConstructionControl(product, buy, stack),
            };
            game.LookAt(x, y);
            var placing = control.CreateConstructionInputMode(Cell.GetCell(x, y));
            game.Service<IInputManager>().StartInputMode(placing);
            // The release gets the ghost's own cell, which need not be (x, y). A test that needs
            // an exact cell has to click it afterwards.
            if (letGo) placing.SetDown(down: false, placing.Entity.Spatial.Cell, entity: null);
            game.Run(0.6);
        }

        /// <summary>Drags the ghost to a cell.</summary>
        public void CarryGhost(int x, int y) => game.Sweep((game.Ghost.Spatial.Cell.X, game.Ghost.Spatial.Cell.Y), (x, y));

        /// <summary>Places one from the warehouse.</summary>
        public GameEntity Build(string thing, int x, int y)
        {
            // Letting go may have put the ghost elsewhere, so the click brings it to (x, y) before
            // it is confirmed. If more is in stock, the series goes on and the next ghost is still
            // in hand on return.
            game.TakeOut(thing, x, y);
            game.Click(x, y);
            game.Click("ConfirmButton");
            return game.Thing(thing, x, y);
        }

        public void NothingIsBeingPlaced()
        {
            // The mode alone would not tell enough: marks, buttons or an entity in the Placing
            // state could outlast it, so each is looked at separately.
            Assert.True(game.Service<IInputManager>().IsDefaultInputMode());
            Assert.Empty(game.Marks.Valid.Cells.Concat(game.Marks.Invalid.Cells).Concat(game.Marks.Neutral.Cells));
            Assert.False(game.Shows("ConfirmButton") || game.Shows("ArrowXPos"));
            Assert.DoesNotContain(
                game.Service<IInstanceManager>().Own.EntityManager.GetEntities(), thing => thing.CurrentState == GameEntityState.Placing);
        }
    }
}
