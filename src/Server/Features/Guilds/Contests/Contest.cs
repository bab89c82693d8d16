namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>A contest between guilds: who gives the most animals of one species.</summary>
/// <param name="Id">Names its template, its players and its round.</param>
/// <param name="Round">All of one round begin and end together.</param>
/// <param name="Template">How hard it is.</param>
/// <param name="Variant">What is wanted and won.</param>
internal sealed record Contest(string Id, long Round, string Template, ContestVariant Variant, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>Animals that were given in the last moments may still be on their way.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(30);

    /// <summary>Nothing more is taken, and what the guilds have reached holds.</summary>
    public DateTimeOffset Closed => End + Grace;

    public bool IsOnAt(DateTimeOffset moment) => Start <= moment && moment < End;
}
