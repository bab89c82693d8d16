namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>How much a hint matters.</summary>
public enum HintPriority
{
    Low = 0,
    Normal = 1,
    Important = 2,
    Tutorial = 3,
    TutorialFinished = 4,
}
