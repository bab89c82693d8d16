namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>What a contest can be about, for players of some levels.</summary>
/// <param name="ProductId">The animal that is wanted.</param>
/// <param name="Reward">The part of the prize.</param>
/// <param name="Provider">The portrait of whoever asks for the animals.</param>
/// <param name="Cards">How many the strongest of the server's own guilds will have given in the end.</param>
internal sealed record ContestVariant(string ProductId, int MinLevel, int MaxLevel, string Reward, string Provider, int Cards)
{
    public bool IsFor(int level) => MinLevel <= level && level <= MaxLevel;
}
