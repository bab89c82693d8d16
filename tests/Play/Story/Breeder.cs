using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Story;

/// <summary>Brings a pair of a species together, in the park where they live, and gives them what they need for that.</summary>
internal sealed class Breeder(TestGame game, Builder builder)
{
    private IEntityManager Park => game.Service<IInstanceManager>().Own.EntityManager;

    /// <summary>Somewhere, a male and a female of it live together.</summary>
    public bool HasPair(string species) => HomesOf(species).Any(home => IsHomeOfPair(home, species));

    /// <summary>One step towards a baby, from what the task's row has opened.</summary>
    public void Breed(string species)
    {
        var home = HomesOf(species).MaxBy(home => IsHomeOfPair(home, species))!;
        var lair = home.GetContainedModules<LairModule>().FirstOrDefault();
        if (!Park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Any(static house => house.GetModule<BuildingDataProvider>()?.BuildingType == BuildingType.BREEDING))
        {
            PutAway();
            game.OpenShop("Buildings", "Facilities");
            builder.Build(PreparedPairs.Nursery);
        }
        else if (lair is null)
        {
            PutAway();
            game.OpenShop("Enclosures", Loca.Get($"shop_category_{ShopCategoryUtil.GetCategory(home.Template.Type)}".ToLowerInvariant()));
            builder.Build($"object_lair_{home.Template.Type}".ToLowerInvariant(), within: home.Owner);
        }
        else if (lair.UpgradeStage < home.RequiredLairLevel)
        {
            PutAway();
            builder.Upgrade(lair.Owner);
        }
        else BringTogether(species, home);
    }

    /// <summary>Something good for the pair makes a baby likely.</summary>
    public void Feed()
    {
        game.Click("DefaultFodderButton");
        game.Answer("Yes");
    }

    /// <summary>Pays to see at once what comes of it.</summary>
    public void Hurry()
    {
        game.Click("FinishButton");
        game.Answer("Yes");
    }

    private IEnumerable<EnclosureContainerModule> HomesOf(string species) =>
        Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Select(static place => place.GetModule<EnclosureContainerModule>()!)
            .Where(place => LodgersOf(place, species).Any());

    private static bool IsHomeOfPair(EnclosureContainerModule home, string species) =>
        LodgersOf(home, species).DistinctBy(static animal => animal.Data.Gender).Count() > 1;

    private static IEnumerable<AnimalDataProvider> LodgersOf(EnclosureContainerModule home, string species) =>
        home.GetContainedModules<AnimalDataProvider>().Where(animal => animal.TemplateName == species);

    private void BringTogether(string species, EnclosureContainerModule home)
    {
        game.Run(1);
        if (game.CanClick("Have a look!")) game.Click("Have a look!");
        else if (game.CanClick("Choose a pair") && LodgersOf(home, species).First().Template is var kind
            && builder.CanPay(kind.BreedingPrice!.Amount + kind.DefaultFodderPrice))
        {
            game.Click("Choose a pair");
            game.Run(1);
            // Where several species live together, he chooses their home first.
            if (!game.CanClick(NameOf(species)))
            {
                game.Click(NameOf(home.DataProvider.TemplateName));
                game.Run(1);
            }
            game.Click(NameOf(species));
            game.ChoosePair();
            Feed();
            if (builder.IsRich) Hurry();
        }
        // They want to be left alone, or he has to save for it.
        else builder.MustWait = true;
    }

    private string NameOf(string template) => game.Service<IProductManager>().GetTemplate($"product_{template}").Translation;

    private void PutAway()
    {
        while (TestGame.FrontPopup is { IsOpen: true }) game.Answer("OK");
        game.Run(1);
        if (game.CanClick("Close")) game.Click("Close");
        game.Run(1);
    }
}
