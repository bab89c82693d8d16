/*
 * Gives tests a short way to the warehouse: its manager, its window if there is one, and the
 * clicks that open it.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;

namespace Halvorn.Tests.Play.Warehouse;

/// <summary>What a player does to get at his warehouse.</summary>
public static class WarehouseHands
{
    extension(TestGame game)
    {
        public IWarehouseManager Stock => game.Service<IProductManager>().GetWarehouse();

        /// <summary>None while it is closed.</summary>
        public WarehouseWindow? WarehouseWindow => game.Host.World.Find<WarehouseWindow>();

        public WarehouseWindow OpenWarehouse()
        {
            // The button may be hidden in the folded menu. The toggle is clicked only then, since
            // another click could fold an open menu.
            if (!game.CanClick("WarehouseButton")) game.Click("MenuToggleButton");
            game.Click("WarehouseButton");
            game.Until(() => game.WarehouseWindow is { IsOpen: true }, "the warehouse");
            // Lets the window settle a little longer before a test drags or clicks in it.
            game.Run(0.3);
            return game.WarehouseWindow!;
        }
    }
}
