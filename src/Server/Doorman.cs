namespace Halvorn.Fennic.Server;

/// <summary>
/// Keeps web pages out. Any page that the player has open can post to this machine, or lead a name of its own to it; but the browser then
/// tells the page's origin, and that name as the host.
/// </summary>
internal static class Doorman
{
    /// <summary>Room for a batch of thousands of commands.</summary>
    public const int LargestRequestBytes = 2 << 20;

    public static async Task Admit(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        var origin = request.Headers.Origin;
        if (request.Host.Host is not ("127.0.0.1" or "localhost") || origin.Count > 0 && origin != $"http://{request.Host}")
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        else
            try { await next(context); }
            catch (BadHttpRequestException error) { context.Response.StatusCode = error.StatusCode; }
    }
}
