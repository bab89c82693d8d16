namespace Halvorn.Fennic.App.Commands;

/// <summary>The server has failed over a whole batch.</summary>
public sealed class BatchException
{
    public string? Message { get; set; }
    public int Code { get; set; }

    public override string ToString() => Message ?? "";
}
