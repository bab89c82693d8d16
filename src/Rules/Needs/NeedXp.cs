namespace Halvorn.Fennic.Rules.Needs;

/// <summary>The experience for looking after an animal.</summary>
public static class NeedXp
{
    /// <summary>What healed animals bring outside the Animal Hospital.</summary>
    public static int Boosted(int xp, float percentMore) => (int)MathF.Round((percentMore + 100) / 100 * xp, MidpointRounding.ToEven);

    /// <summary>What a trough, toy or bath makes of it.</summary>
    public static int ThroughObject(int xp, int factor, int bonusPercent) =>
        xp * factor + (int)MathF.Floor(bonusPercent / 100f * (xp * factor));

    /// <summary>How often a need came round while nobody looked; at least once if it is due.</summary>
    public static int Times(int absentSeconds, int duration) => Math.Max((int)MathF.Floor((float)absentSeconds / duration), 1);
}
