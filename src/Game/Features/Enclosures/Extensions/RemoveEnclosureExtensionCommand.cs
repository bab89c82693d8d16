/*
 * Completes the removal of a block whose cells the input mode has already taken off the enclosure.
 * Things standing on the block are removed first, then the shape is kept, animals are brought
 * inside and the sell price is credited. The removed block is passed in separately because the
 * enclosure's own cells no longer tell where it was.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Enclosures.Extensions;

/// <summary>An enclosure gives up the block that it is shown without already, and the player gets some coins back.</summary>
public class RemoveEnclosureExtensionCommand(EnclosureDataProvider enclosure, EnclosureBlock removed) : AbstractCommand
{
    public override string CommandName => "removeEnclosureExtension";

    private Cell Corner => Cell.GetCell(removed.X, removed.Y);

    /// <summary>The server has to hear first of all that goes into the warehouse: it lets no fence run over anything.</summary>
    protected override void ValidateExecution()
    {
        var container = enclosure.Container;
        // Gathered into a list before anything is removed, so that the search doesn't run over a
        // container that is changing.
        List<ParkObjectDataProvider> inTheWay =
            [.. container.Touching<EnclosureObjectDataProvider>(removed), .. container.Touching<EnclosureDecoDataProvider>(removed)];
        foreach (var thing in inTheWay) thing.CommitEntityRemoval(duplicateRemoval: false);
        base.ValidateExecution();
    }

    protected override void ExecuteCommand()
    {
        // Taken before KeepShape, to compare the old room with the new.
        var before = enclosure.RoomMates;
        enclosure.KeepShape(blocksAdded: -1);
        // Counts how many animals fit, and the test for more than 0 also keeps the division valid.
        // In whole numbers with 10 needed each, 48 to 41 stays at 4 and says nothing, while 48 to
        // 38 drops to 3 and shows the text.
        if (before is { NeededSpace: > 0 and var needed, Space: var space } && space / needed > enclosure.Data.Space / needed)
        {
            Bus.Publish(new ShowScrollingMessageMessage(
                this, Loca.Get("scrolling_enclosure_space_decreased"), SKColors.White, Corner,
                icon: IconUtils.GetIcon("icon_category_animal")));
        }

        enclosure.Container.OnCellsChanged();
        BringAnimalsInside();
        // The lost block may have been the one that touched a path; an enclosure without the
        // module is passed over.
        enclosure.Owner.GetModule<PathNetworkConnectionModule>()?.CheckForConnection();
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new(enclosure.Template.ExtensionSellPrice));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => enclosure.AddShape(data);

    protected override IEnumerator PlayExecutionEffects()
    {
        // Only for show: the coins rise from one unit above the block's corner, and the balance
        // was already changed in ExecuteCommand.
        var from = WorldGUIUtils.World2UIPosition(Corner.ToWorldPos() + Vector3.UnitY, "UI_Ingame");
        Bus.Publish(new EffectMessage(this, new CollectEffect(
            IconUtils.GetIconForCurrency(Currency.Default), from, BalanceWidget.DEFAULT_DROP_LOCATION,
            enclosure.Template.ExtensionSellPrice, playDrop: true, "DroppedResourceEffect")));
        yield break;
    }

    /// <summary>An animal is stored where it was put last, and has walked on since: either place may be gone.</summary>
    private void BringAnimalsInside()
    {
        // The preview and KeepShape come before this, so the given-up block is no longer among
        // these cells.
        HashSet<(int X, int Y)> left = [.. enclosure.Owner.Spatial.OccupiedCells.Select(static cell => (cell.X, cell.Y))];
        foreach (var animal in enclosure.Container.GetContainedModules<AnimalDataProvider>())
        {
            var record = animal.Data;
            // A stored cell that still lies inside is left alone; otherwise Refuge picks a new one
            // from what is left.
            if (!left.Contains((record.cell_x, record.cell_y)))
                (record.cell_x, record.cell_y) = BlockGrid.Refuge(left, record.cell_x, record.cell_y);

            // Checked apart from the record, since the two places can differ. The cast cuts off
            // the fraction, so an animal at 12.8 counts as standing on cell 12.
            if (animal.Owner.GetModule<AnimalMotionModule>() is { Position: var at } motion && removed.Touches((int)at.X, (int)at.Y))
                motion.Reposition(force: true);
        }
    }
}
