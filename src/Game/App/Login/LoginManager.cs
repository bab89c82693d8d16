using System.Globalization;
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Versions;

namespace Halvorn.Fennic.App.Login;

/// <inheritdoc cref="ILoginManager"/>
public sealed class LoginManager : ILoginManager
{
    private const string Success = "1";

    private readonly IMessageBus bus;
    private readonly UserService service;
    private readonly ClientLoginData client = new() { Language = SystemLanguage };
    private LoginData? loginData;
    private IReadOnlyDictionary<string, string>? preloadedLoca;

    public LoginManager(IMessageBus bus, UserService service)
    {
        (this.bus, this.service) = (bus, service);
        service.validateVersion.OnComplete += response => bus.Publish(new GameVersionValidatedMessage(this, response));
        service.loginAction.OnComplete += OnLogin;
    }

    private static string SystemLanguage => World.Current.System<Machine>().Language.TwoLetterISOLanguageName.ToUpperInvariant();

    public string DeviceUUID => EncodingUtils.GetUniqueDeviceIdentifier();

    public void ValidateVersion(string gameVersion)
    {
        var platform = World.Current.System<Machine>().Platform;
        service.ValidateVersion(
            GameVersion.Digest(gameVersion, platform, GameVersion.DefaultSalt), "", platform, SystemLanguage);
    }

    public void Login(LoginData? login, bool manually)
    {
        loginData ??= login ?? LoginData.DEFAULT_LOGIN;
        service.LoginAction(loginData.Identifier ?? DeviceUUID, client);
    }

    public void ReLogin()
    {
        if (loginData is not null) Login(loginData, false);
    }

    public string? GetPreloadedLoca(string key) => preloadedLoca?.GetValueOrDefault(key);

    private void OnLogin(ValidateLoginResponse response)
    {
        if (response.ServerTime is { } time) DateUtils.ClientServerTimeDiff = World.Current.Clock.UtcNow - time;
        preloadedLoca = response.PreLoginLoca;
        if (response.Auth?.Split('/')[0] == Success) bus.Publish(new UserLoggedInMessage(this, loginData!));
        else throw new InvalidDataException(string.Create(CultureInfo.InvariantCulture, $"The login has failed: {response.Auth}"));
    }
}
