namespace Halvorn.Engine.Layout;

/// <summary>What is wrong in a content file, and where.</summary>
public sealed record ContentError(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
