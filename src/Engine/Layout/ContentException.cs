namespace Halvorn.Engine.Layout;

/// <summary>A content file can't be used. It names all that is wrong in it.</summary>
public sealed class ContentException(IReadOnlyList<ContentError> errors) : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<ContentError> Errors => errors;
}
