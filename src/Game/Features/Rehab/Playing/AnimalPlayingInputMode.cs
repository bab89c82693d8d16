using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Needs.Playing;

namespace Halvorn.Fennic.Features.Rehab.Playing;

/// <summary>Runs while the player plays with one patient, as he does with all the animals of an enclosure elsewhere.</summary>
public class AnimalPlayingInputMode(ToyGame game) : PlayingInputMode(game)
{
    private AnimalDataProvider Animal => Game.Patient!;

    protected override void OnPlayed(PlayBallModule toy) =>
        Bus.Publish(new PlayedWithAnimalMessage(this, Animal, toy.Enclosure.SurfaceOf(toy.Owner.Spatial.Cell)));

    protected override void Send()
    {
        if (Animal.Owner?.GetModule<AnimalPlayModule>() is not { HasNeed: true }) return;
        new AnimalNeedCommand([Animal], NeedType.Play_Rehab).Execute();
        Bus.Publish(new AnimalNeedFulfilledMessage(this, Animal, NeedType.Play_Rehab));
    }
}
