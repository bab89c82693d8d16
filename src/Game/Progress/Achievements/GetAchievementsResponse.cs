namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>All achievements, as the server has them.</summary>
public sealed class GetAchievementsResponse
{
    public List<VOAchievement> Achievements { get; set; } = [];
}
