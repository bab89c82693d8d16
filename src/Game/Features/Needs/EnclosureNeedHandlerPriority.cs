namespace Halvorn.Fennic.Features.Needs;

/// <summary>Who is asked first to meet a need.</summary>
public enum EnclosureNeedHandlerPriority
{
    High = 0,
    Medium = 1,
    Low = 2,
}
