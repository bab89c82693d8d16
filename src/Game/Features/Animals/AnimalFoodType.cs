namespace Halvorn.Fennic.Features.Animals;

/// <summary>What a species eats.</summary>
public enum AnimalFoodType
{
    Grass = 0,
    Grain = 1,
    Meat = 2,
    Fruit = 3,
    Fish = 4,
    Mixed = 5,
}
