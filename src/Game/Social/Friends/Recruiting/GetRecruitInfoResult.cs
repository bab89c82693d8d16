namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <param name="Recruited">None for a player who has recruited nobody, and whom nobody has.</param>
public sealed record GetRecruitInfoResult(VORecruitData? Recruited);
