namespace Halvorn.Fennic.Input.Interaction;

/// <summary>What the player does to an entity.</summary>
public enum InteractionType
{
    Drop = 0,
    Click = 1,
    Collide = 2,
    DragOver = 3,
    HeldDown = 4,
}
