namespace Halvorn.Fennic.Input.Dragging;

/// <summary>What the player holds while he drags. Tools move over what they can be used for.</summary>
public enum DragCursorType
{
    Default = 0,
    AnimalFeed = 1,
    AnimalPlay = 2,
    CleanEnclosure = 3,
    WaterPlant = 4,
    CleanGarbage = 5,
    CatchAnimals = 6,
    Balloon = 7,
    CollectMoney = 8,
    CollectXp = 9,
    AnimalDrug = 10,
    AnimalHeal = 11,
}
