namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>In which direction a link must be open for a flood to cross it.</summary>
public enum LinkRequirement
{
    Normal,
    Reverse,
    Bidirectional,
}
