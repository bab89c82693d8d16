namespace Halvorn.Core.WebServices;

/// <summary>Carries messages to the server and brings them back with their answers.</summary>
public interface IWebMessageSender
{
    /// <summary>At least one answered or failed message waits to be received.</summary>
    bool HasNewMessages { get; }

    /// <summary>In seconds.</summary>
    int Timeout { get; set; }

    /// <inheritdoc cref="Timeout"/>
    int MaxTimeout { get; set; }

    bool DebugSession { get; set; }
    string? SessionId { get; set; }

    /// <summary>Called once, before the first message.</summary>
    void Init();

    /// <summary>Returns at once.</summary>
    void Send(WebMessage message);

    /// <summary>The oldest message that is back, with its result, or with an error and a status other than success.</summary>
    WebMessage Receive();

    /// <summary>The messages that have come back count as tried once.</summary>
    void Reset();
}
