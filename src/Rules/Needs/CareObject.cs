namespace Halvorn.Fennic.Rules.Needs;

/// <summary>What animals come to with a need.</summary>
/// <param name="Thing">Its record.</param>
/// <param name="Feeds">It is a trough.</param>
/// <param name="BonusPercent">What its kind brings more.</param>
public sealed record CareObject(ICharged Thing, bool Feeds, int BonusPercent);
