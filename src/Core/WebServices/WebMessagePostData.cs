namespace Halvorn.Core.WebServices;

/// <summary>What a call asks of the server. The converter decides how it is written.</summary>
public sealed class WebMessagePostData
{
    /// <summary>The name of the server's service.</summary>
    public string? Source { get; set; }

    public string? Method { get; set; }
    public object?[] Params { get; set; } = [];

    /// <summary>The id of the message.</summary>
    public int Id { get; set; }

    public bool Resend { get; set; }
}
