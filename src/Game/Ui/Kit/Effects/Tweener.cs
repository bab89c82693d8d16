/*
 * Turns a point in time into a value along a curve, keeping no state, so the caller counts the
 * time and asks again for each step. GetTweener picks a curve by its enum name, or a caller names
 * the function directly, as they all fit the delegate Ease. Most of them pass the share t / d to
 * an engine easing through At; two elastic ones go through Swinging, which treats time 0 apart.
 * The OutIn ones are put together from an Out and an In, each covering half of the time and half
 * of the change.
 */
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>The easings as functions of time, for values that are moved by hand. A new feature takes <see cref="Tweens"/>.</summary>
public static class Tweener
{
    /// <summary>The value after the time t, on a way that begins at b and changes it by c within the duration d.</summary>
    public delegate double Ease(double t, double b, double c, double d);

    /// <summary>
    /// A new member also needs an arm in GetTweener, or it silently moves in a straight line.
    /// </summary>
    public enum TweenerFunction
    {
        /// <summary>
        /// As the first member it has the value 0, so a field of this type that was never set means
        /// Linear.
        /// </summary>
        Linear,
        /// <summary>
        /// In each family, Out starts fast and slows down towards the end, In is the reverse, InOut
        /// is slow at both ends and OutIn is slow in the middle. SineEaseInOut is the exception and
        /// behaves as an OutIn.
        /// </summary>
        ExpoEaseOut, ExpoEaseIn, ExpoEaseInOut, ExpoEaseOutIn,
        CircEaseOut, CircEaseIn, CircEaseInOut, CircEaseOutIn,
        QuadEaseOut, QuadEaseIn, QuadEaseInOut, QuadEaseOutIn,
        SineEaseOut, SineEaseIn, SineEaseInOut, SineEaseOutIn,
        CubicEaseOut, CubicEaseIn, CubicEaseInOut, CubicEaseOutIn,
        QuartEaseOut, QuartEaseIn, QuartEaseInOut, QuartEaseOutIn,
        QuintEaseOut, QuintEaseIn, QuintEaseInOut, QuintEaseOutIn,
        ElasticEaseOut, ElasticEaseIn, ElasticEaseInOut, ElasticEaseOutIn,
        BounceEaseOut, BounceEaseIn, BounceEaseInOut, BounceEaseOutIn,
        BackEaseOut, BackEaseIn, BackEaseInOut, BackEaseOutIn,
    }

    /// <summary>
    /// Linear has no arm of its own: it falls to the last one together with any number cast to the
    /// enum that has no name, so no value throws.
    /// </summary>
    public static Ease GetTweener(TweenerFunction func) => func switch
    {
        TweenerFunction.ExpoEaseOut => ExpoEaseOut,
        TweenerFunction.ExpoEaseIn => ExpoEaseIn,
        TweenerFunction.ExpoEaseInOut => ExpoEaseInOut,
        TweenerFunction.ExpoEaseOutIn => ExpoEaseOutIn,
        TweenerFunction.CircEaseOut => CircEaseOut,
        TweenerFunction.CircEaseIn => CircEaseIn,
        TweenerFunction.CircEaseInOut => CircEaseInOut,
        TweenerFunction.CircEaseOutIn => CircEaseOutIn,
        TweenerFunction.QuadEaseOut => QuadEaseOut,
        TweenerFunction.QuadEaseIn => QuadEaseIn,
        TweenerFunction.QuadEaseInOut => QuadEaseInOut,
        TweenerFunction.QuadEaseOutIn => QuadEaseOutIn,
        TweenerFunction.SineEaseOut => SineEaseOut,
        TweenerFunction.SineEaseIn => SineEaseIn,
        TweenerFunction.SineEaseInOut => SineEaseInOut,
        TweenerFunction.SineEaseOutIn => SineEaseOutIn,
        TweenerFunction.CubicEaseOut => CubicEaseOut,
        TweenerFunction.CubicEaseIn => CubicEaseIn,
        TweenerFunction.CubicEaseInOut => CubicEaseInOut,
        TweenerFunction.CubicEaseOutIn => CubicEaseOutIn,
        TweenerFunction.QuartEaseOut => QuartEaseOut,
        TweenerFunction.QuartEaseIn => QuartEaseIn,
        TweenerFunction.QuartEaseInOut => QuartEaseInOut,
        TweenerFunction.QuartEaseOutIn => QuartEaseOutIn,
        TweenerFunction.QuintEaseOut => QuintEaseOut,
        TweenerFunction.QuintEaseIn => QuintEaseIn,
        TweenerFunction.QuintEaseInOut => QuintEaseInOut,
        TweenerFunction.QuintEaseOutIn => QuintEaseOutIn,
        TweenerFunction.ElasticEaseOut => ElasticEaseOut,
        TweenerFunction.ElasticEaseIn => ElasticEaseIn,
        TweenerFunction.ElasticEaseInOut => ElasticEaseInOut,
        TweenerFunction.ElasticEaseOutIn => ElasticEaseOutIn,
        TweenerFunction.BounceEaseOut => BounceEaseOut,
        TweenerFunction.BounceEaseIn => BounceEaseIn,
        TweenerFunction.BounceEaseInOut => BounceEaseInOut,
        TweenerFunction.BounceEaseOutIn => BounceEaseOutIn,
        TweenerFunction.BackEaseOut => BackEaseOut,
        TweenerFunction.BackEaseIn => BackEaseIn,
        TweenerFunction.BackEaseInOut => BackEaseInOut,
        TweenerFunction.BackEaseOutIn => BackEaseOutIn,
        _ => Linear,
    };

    /// <summary>
    /// Equal times give equal steps: with b = 10, c = 20 and d = 4, the time 1 gives 15.
    /// </summary>
    public static double Linear(double t, double b, double c, double d) => At(Easing.Linear, t, b, c, d);

    public static double ExpoEaseOut(double t, double b, double c, double d) => At(Easing.OutExpo, t, b, c, d);
    public static double ExpoEaseIn(double t, double b, double c, double d) => At(Easing.InExpo, t, b, c, d);
    public static double ExpoEaseInOut(double t, double b, double c, double d) => At(Easing.InOutExpo, t, b, c, d);
    public static double ExpoEaseOutIn(double t, double b, double c, double d) => OutIn(ExpoEaseOut, ExpoEaseIn, t, b, c, d);

    public static double CircEaseOut(double t, double b, double c, double d) => At(Easing.OutCirc, t, b, c, d);
    public static double CircEaseIn(double t, double b, double c, double d) => At(Easing.InCirc, t, b, c, d);
    public static double CircEaseInOut(double t, double b, double c, double d) => At(Easing.InOutCirc, t, b, c, d);
    public static double CircEaseOutIn(double t, double b, double c, double d) => OutIn(CircEaseOut, CircEaseIn, t, b, c, d);

    /// <summary>
    /// Quad, Cubic, Quart and Quint are the powers 2 to 5. Half way through the time, an In has
    /// covered 1/4, 1/8, 1/16 or 1/32 of c, and the matching Out 3/4, 7/8, 15/16 or 31/32.
    /// </summary>
    public static double QuadEaseOut(double t, double b, double c, double d) => At(Easing.OutQuad, t, b, c, d);
    public static double QuadEaseIn(double t, double b, double c, double d) => At(Easing.InQuad, t, b, c, d);
    public static double QuadEaseInOut(double t, double b, double c, double d) => At(Easing.InOutQuad, t, b, c, d);
    /// <summary>
    /// With b = 0, c = 8 and d = 4, the time 1 gives 3, the time 2 gives 4 and the time 3 gives 5:
    /// most of the way is made near both ends.
    /// </summary>
    public static double QuadEaseOutIn(double t, double b, double c, double d) => OutIn(QuadEaseOut, QuadEaseIn, t, b, c, d);

    public static double SineEaseOut(double t, double b, double c, double d) => At(Easing.OutSine, t, b, c, d);
    public static double SineEaseIn(double t, double b, double c, double d) => At(Easing.InSine, t, b, c, d);

    /// <summary>Unlike the engine's, it is slowest in the middle.</summary>
    public static double SineEaseInOut(double t, double b, double c, double d) => SineEaseOutIn(t, b, c, d);
    /// <summary>
    /// SineEaseInOut ends up here too, so a change to this curve changes both names. From 0 to 1
    /// within 1, the time 0.25 gives about 0.354 and 0.75 about 0.646.
    /// </summary>
    public static double SineEaseOutIn(double t, double b, double c, double d) => OutIn(SineEaseOut, SineEaseIn, t, b, c, d);

    public static double CubicEaseOut(double t, double b, double c, double d) => At(Easing.OutCubic, t, b, c, d);
    public static double CubicEaseIn(double t, double b, double c, double d) => At(Easing.InCubic, t, b, c, d);
    public static double CubicEaseInOut(double t, double b, double c, double d) => At(Easing.InOutCubic, t, b, c, d);
    public static double CubicEaseOutIn(double t, double b, double c, double d) => OutIn(CubicEaseOut, CubicEaseIn, t, b, c, d);

    public static double QuartEaseOut(double t, double b, double c, double d) => At(Easing.OutQuart, t, b, c, d);
    public static double QuartEaseIn(double t, double b, double c, double d) => At(Easing.InQuart, t, b, c, d);
    public static double QuartEaseInOut(double t, double b, double c, double d) => At(Easing.InOutQuart, t, b, c, d);
    public static double QuartEaseOutIn(double t, double b, double c, double d) => OutIn(QuartEaseOut, QuartEaseIn, t, b, c, d);

    public static double QuintEaseOut(double t, double b, double c, double d) => At(Easing.OutQuint, t, b, c, d);
    public static double QuintEaseIn(double t, double b, double c, double d) => At(Easing.InQuint, t, b, c, d);
    public static double QuintEaseInOut(double t, double b, double c, double d) => At(Easing.InOutQuint, t, b, c, d);
    public static double QuintEaseOutIn(double t, double b, double c, double d) => OutIn(QuintEaseOut, QuintEaseIn, t, b, c, d);

    /// <summary>
    /// Elastic curves swing past the ends of the way, so a value may lie outside b to b + c for a
    /// while; whoever uses it has to bear that.
    /// </summary>
    public static double ElasticEaseOut(double t, double b, double c, double d) => At(Easing.OutElastic, t, b, c, d);
    public static double ElasticEaseIn(double t, double b, double c, double d) => Swinging(Easing.InElastic, t, b, c, d);
    public static double ElasticEaseInOut(double t, double b, double c, double d) => Swinging(Easing.InOutElastic, t, b, c, d);
    /// <summary>
    /// The second half begins with ElasticEaseIn at time 0, so the special case in Swinging also
    /// takes effect here, at exactly t = d / 2.
    /// </summary>
    public static double ElasticEaseOutIn(double t, double b, double c, double d) => OutIn(ElasticEaseOut, ElasticEaseIn, t, b, c, d);

    /// <summary>
    /// Out reaches the end value early and falls back from it in ever smaller hops; In has those
    /// hops at the beginning.
    /// </summary>
    public static double BounceEaseOut(double t, double b, double c, double d) => At(Easing.OutBounce, t, b, c, d);
    public static double BounceEaseIn(double t, double b, double c, double d) => At(Easing.InBounce, t, b, c, d);
    public static double BounceEaseInOut(double t, double b, double c, double d) => At(Easing.InOutBounce, t, b, c, d);
    public static double BounceEaseOutIn(double t, double b, double c, double d) => OutIn(BounceEaseOut, BounceEaseIn, t, b, c, d);

    /// <summary>
    /// Back curves leave the way as well: Out runs past b + c before it settles, and In first goes
    /// back behind b.
    /// </summary>
    public static double BackEaseOut(double t, double b, double c, double d) => At(Easing.OutBack, t, b, c, d);
    public static double BackEaseIn(double t, double b, double c, double d) => At(Easing.InBack, t, b, c, d);
    public static double BackEaseInOut(double t, double b, double c, double d) => At(Easing.InOutBack, t, b, c, d);
    public static double BackEaseOutIn(double t, double b, double c, double d) => OutIn(BackEaseOut, BackEaseIn, t, b, c, d);

    /// <summary>
    /// c is the change and not the target: going from 10 to 30 takes c = 20, and a negative c goes
    /// down. Only the ratio of t to d counts, so both may be in any unit as long as it is the same.
    /// Nothing here keeps t between 0 and d, and a d of 0 doesn't throw but hands the easing NaN or
    /// an infinity.
    /// </summary>
    private static double At(Easing easing, double t, double b, double c, double d) => b + c * easing.At(t / d);

    /// <summary>The engine holds it still at the very beginning; here it swings from the first moment on.</summary>
    private static double Swinging(Easing easing, double t, double b, double c, double d) =>
        b + c * easing.At(t == 0 ? double.Epsilon : t / d);

    /// <summary>
    /// Time runs twice as fast in each half, which is why d is passed on whole while c is halved.
    /// With b = 10, c = 20 and d = 4, the time 1 becomes first(2, 10, 10, 4) and the time 3 becomes
    /// second(2, 20, 10, 4). The middle itself, t = 2, belongs to the second half, which starts
    /// from b + c / 2 = 20, where the first one ends. The Out curve has to come first; swapped, the
    /// slow part would move to the ends.
    /// </summary>
    private static double OutIn(Ease first, Ease second, double t, double b, double c, double d) =>
        t < d / 2 ? first(2 * t, b, c / 2, d) : second(2 * t - d, b + c / 2, c / 2, d);
}
