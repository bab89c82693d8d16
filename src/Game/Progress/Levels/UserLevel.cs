/*
 * Keeps the experience and the current level side by side; setting Xp doesn't move the level,
 * which changes only through SetCurrentLevel.
 */
namespace Halvorn.Fennic.Progress.Levels;

/// <inheritdoc cref="ILevel"/>
public sealed class UserLevel(IUserLevelProvider levels, VOLevelTemplate current, long xp) : ILevel
{
    private VOLevelTemplate? next = levels.GetLevelTemplateByLevel(current.Level + 1);

    public int Level => CurrentLevelTemplate.Level;
    public long Xp { get; set; } = xp;
    public long CurrentLevelXp => CurrentLevelTemplate.NeededXp;
    /// <summary>
    /// At the highest level it equals CurrentLevelXp, so the distance between the two is 0 there.
    /// </summary>
    public long NextLevelXp => next?.NeededXp ?? CurrentLevelXp;
    public VOLevelTemplate CurrentLevelTemplate { get; private set; } = current;
    public bool MaxLevelReached => next is null;

    public void SetCurrentLevel(VOLevelTemplate template) =>
        (CurrentLevelTemplate, next) = (template, levels.GetLevelTemplateByLevel(template.Level + 1));
}
