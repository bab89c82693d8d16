/*
 * Lets the player choose tiles by clicking, and takes them up when the mode is committed. Holding
 * a tile starts a drag that goes on with the same selection, and a new instance of this mode
 * receives it after the sweep. Until the commit, nothing but the markings has changed.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>Runs while the player clicks on the tiles that he wants to take up. Holding one lets him sweep over many.</summary>
public class RemoveGroundsInputMode(IMessageBus bus, TileSelection? toRemove = null) : InputMode
{
    public const string HINT_TYPE = "hint_remove_grounds_input_mode";

    /// <summary>
    /// Comes from a sweep that has ended, or starts empty.
    /// </summary>
    public TileSelection ToRemove { get; } = toRemove ?? new(bus);

    public override bool ShouldScrollAtBorder => true;

    public override void Start()
    {
        ToRemove.Show();
        bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get(HINT_TYPE))));
    }

    public override bool IsHotZone(Cell cell) => false;

    public override void OnEntitySelected(GameEntity entity)
    {
        if (entity.GetModule<GroundDataProvider>() is { } tile) ToRemove.Toggle(tile);
    }

    public override void OnEntityHeldDown(GameEntity entity)
    {
        if (entity.GetModule<GroundDataProvider>() is not { } tile) return;

        ServiceLocator.GetService<DragDropManager>()
            .DoDragDrop(this, IconUtils.GetIcon("einsammeln"), new RemoveGroundsDragDropControl(ToRemove, tile), DragCursorType.Default);
    }

    /// <summary>
    /// The removals share one PathChanges.AtOnce. The loop runs over the living set of the
    /// selection, so no tile may be added to it meanwhile.
    /// </summary>
    protected override void CommitInternal() => PathChanges.AtOnce(() =>
    {
        foreach (var tile in ToRemove.Tiles) tile.CommitEntityRemoval(duplicateRemoval: false);
    });

    /// <summary>
    /// There is nothing to undo, as CleanUp takes away the markings.
    /// </summary>
    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        // Takes the red away, but leaves the tiles in the set, so that a sweep can show them
        // again.
        ToRemove.Hide();
        bus.Publish(new HideHintMessage(this, HINT_TYPE));
    }
}
