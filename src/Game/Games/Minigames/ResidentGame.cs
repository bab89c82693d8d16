using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The base of games in which animals of the park need something. One of each chosen enclosure has a job.</summary>
/// <param name="need">What they seem to miss until then.</param>
public abstract class ResidentGame(IMessageBus bus, IInstanceManager instanceManager, ICoroutineStarter routines, NeedType need)
    : AbstractMinigame(bus, routines)
{
    private const int MAX_JOBS = 5;

    private readonly PinConfig wish = new(VOAnimalNeed.GetIcon(need), PinBaseType.RedPin) { ShowInForeignPark = true, RemoveOnClick = false };

    protected List<AnimalDataProvider> Animals { get; } = [];

    private IEnumerable<EnclosureContainerModule> Homes => instanceManager.Current.EntityManager
        .GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
        .Select(static home => home.GetModule<EnclosureContainerModule>()!).Where(static home => home.ContainsAnimals);

    public override bool ValidateConditions() => Homes.Any();

    protected override void OnStart()
    {
        foreach (var home in Homes.ToList().OrderBy(static _ => Dice.Shared.Next()).Take(MAX_JOBS))
        {
            var animal = home.GetContainedModules<AnimalDataProvider>().First();
            animal.ToggleNeed(need, needActive: true, forceDefaultState: false, showHappyIfNeedInactive: false);
            animal.Owner.GetModule<PinModule>()?.ShowPin(wish);
            Prepare(animal);
            Animals.Add(animal);
            ToFind.Add(animal.Owner);
        }
        TotalJobs = Animals.Count;
    }

    /// <summary>Lets the player do something for an animal.</summary>
    protected abstract void Prepare(AnimalDataProvider animal);

    /// <summary>It has got what it missed, and is glad.</summary>
    protected void Satisfy(AnimalDataProvider animal)
    {
        animal.ToggleNeed(need, needActive: false, forceDefaultState: false, showHappyIfNeedInactive: true);
        animal.Owner.GetModule<PinModule>()?.HidePin(wish);
    }

    protected override void OnCleanup() => Animals.Clear();
}
