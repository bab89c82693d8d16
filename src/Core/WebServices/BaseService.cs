namespace Halvorn.Core.WebServices;

/// <summary>The base of the client's side of one service of the server.</summary>
public class BaseService(IRemoteServices remoting, string name)
{
    public IRemoteServices RemoteServices => remoting;

    /// <summary>By which the server knows it.</summary>
    public string Name => name;

    public string BuildUrl(string methodUrl) => remoting.Endpoint + methodUrl;
}
