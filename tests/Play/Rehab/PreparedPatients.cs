using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Animals;

namespace Halvorn.Tests.Play.Rehab;

/// <summary>Patients for a test to begin with.</summary>
public static class PreparedPatients
{
    public static readonly NeedType[] AllNeeds =
        [NeedType.Food_Rehab, NeedType.Care_Rehab, NeedType.Play_Rehab, NeedType.Pet_Rehab, NeedType.Drug_Rehab, NeedType.Heal_Rehab];

    /// <summary>He has been to the hospital, and has a home for whatever patient is on offer there.</summary>
    public static PreparedPlayer Host(this PreparedPlayer player) =>
        player.Park("park_terra").Park("park_zaz_ocean").Park("park_aqua").Park("park_nocta").In(PreparedAnimals.Hospital);

    /// <summary>One on the nursing meadow, for whom these needs are due now and the others tomorrow.</summary>
    public static PreparedPlayer Patient(this PreparedPlayer prepared, string species, int health, params NeedType[] due) =>
        prepared.With(player => prepared.Place<Animal>(species, 30 + 3 * player.Park.Animals.Count, 30, patient =>
        {
            (patient.IsRehab, patient.Health) = (true, health);
            patient.Needs = AllNeeds.ToDictionary(need => need.Key, need => player.Now.AddDays(due.Contains(need) ? -1 : 1));
        }));

    /// <summary>Goes there and sets the patients down in a row: else each is anywhere on the wide meadow.</summary>
    public static void VisitPatients(this TestGame game)
    {
        game.Go(PreparedAnimals.Hospital);
        var bodies = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS)
            .Select(static patient => patient.GetModule<AnimalMotionModule>()!).ToList();
        game.LookAt(33, 32);
        game.Until(() => bodies.TrueForAll(static body => body.Stage is not null), "they are on the meadow");
        foreach (var (index, body) in bodies.Index()) body.MoveToPosition(new(32 + 3 * index, 32));
        game.Run(0.1);
    }
}
