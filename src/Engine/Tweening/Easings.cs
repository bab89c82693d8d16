/*
 * Turns a share of time into a share of change. At splits an easing into its family and its way,
 * gets the way in from In and mirrors it for the others; Linear and the last three easings are
 * dealt with before that. It relies on the order of the enum, where each family stands as In, Out,
 * InOut from InSine on.
 */
namespace Halvorn.Engine.Tweening;

/// <summary>The formulas of the easings. The way in is given; the others are made from it.</summary>
public static class Easings
{
    /// <summary>How much of the change is done.</summary>
    /// <param name="share">How much of the time has passed, from 0 to 1.</param>
    public static double At(this Easing easing, double share)
    {
        if (easing is Easing.Linear) return share;
        if (easing >= Easing.Spring) return Swing(easing, share);
        // OutCubic is 7 after InSine, so family 2 and way 1; start is InCubic, and half the time
        // gives 1 - 0.125 = 0.875.
        var (family, way) = Math.DivRem(easing - Easing.InSine, 3);
        var start = Easing.InSine + family * 3;
        return way switch
        {
            0 => In(start, share, both: false),
            1 => 1 - In(start, 1 - share, both: false),
            _ => share < 0.5 ? In(start, share * 2, both: true) / 2 : 1 - In(start, 2 - share * 2, both: true) / 2,
        };
    }

    /// <param name="both">It is used for both ends, which some easings stretch a little.</param>
    private static double In(Easing easing, double t, bool both) => easing switch
    {
        Easing.InSine => 1 - Math.Cos(t * Math.PI / 2),
        Easing.InQuad => t * t,
        Easing.InCubic => t * t * t,
        Easing.InQuart => t * t * t * t,
        Easing.InQuint => t * t * t * t * t,
        Easing.InExpo => t == 0 ? 0 : Math.Pow(2, 10 * (t - 1)),
        Easing.InCirc => 1 - Math.Sqrt(1 - t * t),
        Easing.InBack => Back(t, both ? 2.5949095 : 1.70158),
        Easing.InElastic => Elastic(t, both ? 0.45 : 0.3),
        Easing.InBounce => 1 - Bounce(1 - t),
        _ => throw new ArgumentOutOfRangeException(nameof(easing), easing, null),
    };

    /// <summary>
    /// Below zero until t passes reach / (reach + 1), about 0.63 for 1.70158.
    /// </summary>
    private static double Back(double t, double reach) => t * t * ((reach + 1) * t - reach);

    /// <summary>
    /// The quarter period puts the sine at its peak for t = 1; at 0 the formula would leave a small
    /// rest, hence the exact ends.
    /// </summary>
    private static double Elastic(double t, double period) =>
        t is 0 or 1 ? t : -Math.Pow(2, 10 * (t - 1)) * Math.Sin((t - 1 - period / 4) * 2 * Math.PI / period);

    /// <summary>
    /// This is the way out, which In mirrors. Neighbouring arcs meet at 1, as 7.5625 is 2.75
    /// squared.
    /// </summary>
    private static double Bounce(double t)
    {
        const double hop = 7.5625, length = 2.75;
        return t switch
        {
            < 1 / length => hop * t * t,
            < 2 / length => hop * Square(t - 1.5 / length) + 0.75,
            < 2.5 / length => hop * Square(t - 2.25 / length) + 0.9375,
            _ => hop * Square(t - 2.625 / length) + 0.984375,
        };
    }

    /// <summary>
    /// The sine or cosine is zero at t = 1, so each ends at rest but for rounding. 1.829 brings the
    /// first peak of Punch to about 1.
    /// </summary>
    private static double Swing(Easing easing, double t) => easing switch
    {
        Easing.Spring => 1 - Math.Exp(-6 * t) * Math.Cos(t * 2.5 * Math.PI),
        Easing.Punch => 1.829 * Math.Exp(-7 * t) * Math.Sin(t * 5 * Math.PI),
        _ => Math.Sin(t * 2 * Math.PI),
    };

    private static double Square(double value) => value * value;
}
