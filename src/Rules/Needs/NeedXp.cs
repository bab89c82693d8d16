namespace Halvorn.Fennic.Rules.Needs;

/// <summary>The experience for looking after an animal.</summary>
public static class NeedXp
{
    /// <summary>What healed animals bring outside the Animal Hospital.</summary>
    public static int Boosted(int xp, float percentMore) => (int)MathF.Round((percentMore + 100) / 100 * xp, MidpointRounding.ToEven);

    /// <summary>Better food brings more. Medicine and plasters are never free, so theirs begins a step later.</summary>
    public static int ByOption(int xp, string need, PriceOptionType option) =>
        Enum.IsDefined(option) ? xp * ((int)option + (CareRound.DoctorNeeds.Contains(need) ? 0 : 1)) : xp;

    /// <summary>What a need of several animals brings.</summary>
    /// <param name="xp">What it brings for each.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="boosted">How many of them bring more.</param>
    /// <param name="percentMore">How much more.</param>
    public static int OfGroup(int xp, int count, int boosted, float percentMore) =>
        xp * (count - boosted) + Boosted(xp, percentMore) * boosted;

    /// <summary>What a trough, toy or bath makes of it.</summary>
    public static int ThroughObject(int xp, int factor, int bonusPercent) =>
        xp * factor + (int)MathF.Floor(bonusPercent / 100f * (xp * factor));

    /// <summary>How often a need came round while nobody looked; at least once if it is due.</summary>
    public static int Times(int absentSeconds, int duration) => Math.Max((int)MathF.Floor((float)absentSeconds / duration), 1);
}
