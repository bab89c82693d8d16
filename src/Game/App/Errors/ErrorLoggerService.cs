using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The server's service "Util", which notes what clients report.</summary>
public sealed class ErrorLoggerService : BaseService
{
    private readonly MvtJsonCall<JToken?> throwException;

    public ErrorLoggerService(IRemoteServices remoting) : base(remoting, "Util") => throwException = new(this, "throwException") { Unasked = true };

    public enum LogStream
    {
        Default = 0,
        Statistic = 1,
    }

    /// <param name="type">What kind of report it is.</param>
    /// <param name="log">What there is to say.</param>
    /// <param name="stream">Where the server notes it.</param>
    /// <param name="done">Called when the report has arrived.</param>
    public void ThrowException(string type, string log, LogStream stream = LogStream.Default, Action? done = null)
    {
        object?[] parameters = stream == LogStream.Default ? [type, log] : [type, log, stream.ToString().ToLowerInvariant()];
        throwException.Call(_ => done?.Invoke(), null, parameters);
    }
}
