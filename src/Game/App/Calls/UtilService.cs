using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.App.Calls;

/// <summary>The server's service "util". Each user has one of its own.</summary>
public sealed class UtilService : BaseService
{
    public UtilService(IRemoteServices remoting) : base(remoting, "util")
    {
        getResourceConfig = new(this, "getResourceConfig");
        getLastRecacheDate = new(this, "getLastRecacheDate");
        getSupportedLanguages = new(this, "getSupportedLanguages");
        getLocalizationPart = new(this, "getLocalizationPart");
        getLocalization = new(this, "getLocalization");
    }

    public MvtJsonCall<GetResourceConfigData> getResourceConfig { get; }
    public MvtJsonCall<int> getLastRecacheDate { get; }
    public MvtJsonCall<List<string>> getSupportedLanguages { get; }
    public MvtJsonCall<GetLocalizationTableResponse> getLocalizationPart { get; }
    public MvtJsonCall<GetLocalizationResponse> getLocalization { get; }

    public void GetResourceConfig() => getResourceConfig.Send(Bootstrap.GameVersion);

    /// <summary>A part of what <see cref="GetResourceConfig"/> asks for.</summary>
    public void GetLastRecacheDate() => getLastRecacheDate.Send();

    public void GetSupportedLanguages() => getSupportedLanguages.Send();

    /// <param name="size">How many texts at the most.</param>
    /// <param name="offset">How many are there already.</param>
    /// <param name="language">Its code.</param>
    public void GetLocalizationPart(int size, int offset, string language) => getLocalizationPart.Send(size, offset, null, language);

    public void GetLocalization(string key) => getLocalization.Send(key);
}
