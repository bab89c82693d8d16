namespace Halvorn.Engine.Tweening;

/// <summary>How a change runs from its beginning to its end.</summary>
public enum Easing
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,

    /// <summary>Goes a little too far and comes back.</summary>
    InBack, OutBack, InOutBack,

    /// <summary>Swings about the end before it rests.</summary>
    InElastic, OutElastic, InOutElastic,

    /// <summary>Falls, and hops three times.</summary>
    InBounce, OutBounce, InOutBounce,

    /// <summary>Swings past the end once or twice, softly.</summary>
    Spring,

    /// <summary>Leaps to the end and settles back at the beginning.</summary>
    Punch,

    /// <summary>Goes as far to one side as to the other and ends at the beginning.</summary>
    Shake,
}
