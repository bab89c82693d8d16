using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Needs;

/// <summary>Needs for a test to begin with.</summary>
public static class PreparedNeeds
{
    /// <summary>Wherever animals live by now, each need falls due after so many minutes; those that aren't named, tomorrow.</summary>
    public static PreparedPlayer Needing(this PreparedPlayer prepared, int food = 1440, int care = 1440, int play = 1440) =>
        prepared.With(player =>
        {
            var park = player.Park;
            foreach (var home in park.Enclosures.Where(home => park.Animals.Exists(animal => animal.EnclosureInstanceId == home.Id)))
                (home.FoodTime, home.CareTime, home.PlayTime) =
                    (player.Now.AddMinutes(food), player.Now.AddMinutes(care), player.Now.AddMinutes(play));
        });
}
