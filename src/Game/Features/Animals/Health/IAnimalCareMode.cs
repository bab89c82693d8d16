namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>An input mode in which the player looks after patients. It is committed when one of them gets well.</summary>
public interface IAnimalCareMode
{
    bool CaresFor(AnimalDataProvider animal);
}
