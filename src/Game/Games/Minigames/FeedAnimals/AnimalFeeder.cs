using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>The bucket from which the player feeds a friend's animals.</summary>
public class AnimalFeeder() : MinigameTool("icon_need_food", wobbleThreshold: 1)
{
    public override DragDropControle DragControle() => new FeedFriendAnimalControle(Icon);
}
