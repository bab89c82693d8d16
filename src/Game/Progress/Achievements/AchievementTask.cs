using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>An achievement, and the level of it that the player works on.</summary>
public class AchievementTask
{
    /// <param name="template">Its conditions are used as they are, so it serves one task at a time.</param>
    /// <param name="finishedLevels">How far the player has come before.</param>
    public AchievementTask(VOAchievement template, int finishedLevels = 0)
    {
        (Template, FinishedLevels) = (template, Math.Min(finishedLevels, template.AchievementLevels.Length));
        ConditionsByLevel = [.. template.AchievementLevels.Select(static level => level.Conditions)];
        Actions = [.. template.AchievementLevels.Select(static level => level.Actions)];
        foreach (var done in ConditionsByLevel.Take(FinishedLevels).SelectMany(static level => level)) done.Progress = done.Target;
    }

    /// <summary>All conditions of the level that he works on are fulfilled.</summary>
    public event Action<AchievementTask, ICondition>? OnProgressed;

    /// <summary>A condition of any level that is still open has counted something.</summary>
    public event Action<AchievementTask, ICondition>? OnConditionProgressChange;

    public VOAchievement Template { get; }
    public string TemplateId => $"{Template.Id}";
    public int FinishedLevels { get; private set; }

    /// <summary>The level that he works on, from 0. It stays the last when all are finished.</summary>
    public int NextAchievementLevel => Math.Min(FinishedLevels, GetMaxLevel() - 1);

    /// <summary>All levels are finished.</summary>
    public bool Fulfilled => FinishedLevels == GetMaxLevel();

    public IReadOnlyList<ICondition[]> ConditionsByLevel { get; }
    public IReadOnlyList<IAction[]> Actions { get; }

    /// <summary>The condition that stands for the level that he works on.</summary>
    public ICondition Headline => GetConditions()[0];

    public string CurrentLevelTitle => GetTitleForAchievmentLevel(NextAchievementLevel);

    private IEnumerable<ICondition> OpenConditions => ConditionsByLevel.Skip(FinishedLevels).SelectMany(static level => level);

    public int GetMaxLevel() => Template.AchievementLevels.Length;

    /// <summary>Another comes after the one that he works on.</summary>
    public bool HasNextLevel() => NextAchievementLevel + 1 < GetMaxLevel();

    /// <summary>Of the level that he works on.</summary>
    public ICondition[] GetConditions() => ConditionsByLevel[NextAchievementLevel];

    public Sprite? GetCurrentTaskIcon() => (Headline as ITaskCondition)?.GetIcon();

    public string GetTitleForAchievmentLevel(int level) => $"achievement_{TemplateId}_{level}_title" is var own && Loca.Exists(own)
        ? Loca.Get(own) : Loca.Get($"achievement_{TemplateId}_title") + Loca.Get($"achievement_level_name_{level}");

    public bool MayFulfill(int level) => Array.TrueForAll(ConditionsByLevel[level], static condition => condition.Fulfilled);

    /// <summary>All open conditions count from now on, each until its level is finished: the server asks what holds then.</summary>
    public void Activate()
    {
        foreach (var condition in OpenConditions)
        {
            Release(condition);
            condition.Register();
            condition.OnProgressChanged += OnConditionChanged;
            condition.OnFullfilled += OnConditionFulfilled;
        }
    }

    public void Deactivate()
    {
        foreach (var condition in OpenConditions) Release(condition);
    }

    /// <summary>The level that he has worked on is finished.</summary>
    internal void Advance()
    {
        foreach (var condition in GetConditions()) Release(condition);
        FinishedLevels++;
    }

    private void Release(ICondition condition)
    {
        condition.OnProgressChanged -= OnConditionChanged;
        condition.OnFullfilled -= OnConditionFulfilled;
        condition.DeRegister();
    }

    private void OnConditionChanged(ICondition condition) => OnConditionProgressChange?.Invoke(this, condition);

    private void OnConditionFulfilled(ICondition condition)
    {
        // The level may be finished, and its conditions released, before this one tells of its last step.
        OnConditionChanged(condition);
        if (MayFulfill(NextAchievementLevel)) OnProgressed?.Invoke(this, condition);
    }
}
