namespace Halvorn.Fennic.Rules.Needs;

/// <summary>What animals come to with a need.</summary>
/// <param name="Thing">What it holds.</param>
/// <param name="Feeds">It is a trough.</param>
/// <param name="BonusPercent">What its kind brings more.</param>
/// <param name="Rehab">It is made for the Animal Hospital.</param>
public sealed record CareObject(ICharged Thing, bool Feeds, int BonusPercent, bool Rehab = false);
