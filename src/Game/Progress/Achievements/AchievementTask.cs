using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>An achievement, and the level of it that the player works on.</summary>
/// <param name="templateId">Which one it is.</param>
/// <param name="levels">What each of its levels asks for.</param>
public class AchievementTask(string templateId, IReadOnlyList<ICondition[]> levels)
{
    public string TemplateId => templateId;

    /// <summary>From 0, so that it is also how many are done.</summary>
    public int NextAchievementLevel { get; set; }

    public int GetMaxLevel() => levels.Count;

    /// <summary>Another comes after the one that he works on.</summary>
    public bool HasNextLevel() => NextAchievementLevel + 1 < levels.Count;

    /// <summary>Of the level that he works on.</summary>
    public ICondition[] GetConditions() => levels.ElementAtOrDefault(NextAchievementLevel) ?? [];

    public Sprite? GetCurrentTaskIcon() => (GetConditions().FirstOrDefault() as ITaskCondition)?.GetIcon();
}
