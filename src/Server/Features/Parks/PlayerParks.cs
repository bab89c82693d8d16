namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>The way from a player to his parks.</summary>
internal static class PlayerParks
{
    extension(Player player)
    {
        /// <summary>The park in which the deed was done. A batch may still tell of a park that the player has left since.</summary>
        public Park Park
        {
            get
            {
                var own = player.Get<OwnParks>();
                return player.ParkOf(own.Entered.FirstOrDefault(park => park.Value == player.ParkId).Key ?? own.Current)
                    ?? throw new Refusal("The player has no park.");
            }
        }

        public Park? ParkOf(string template) => player.Find<ParkState>(template) is { } state ? new Park(player, state) : null;

        public IEnumerable<Park> Parks => player.Get<OwnParks>().Entered.Keys.Select(template => player.ParkOf(template)!);
    }
}
