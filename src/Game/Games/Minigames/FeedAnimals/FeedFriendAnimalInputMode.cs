using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>Runs while the player brings food to animals that live in the park.</summary>
public class FeedFriendAnimalInputMode(DragDropManager manager, object draggedObject, FeedFriendAnimalControle control)
    : DragIconInputMode(manager, draggedObject, control, FeedFriendAnimalModule.Layer);
