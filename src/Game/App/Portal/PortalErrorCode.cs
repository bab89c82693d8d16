namespace Halvorn.Fennic.App.Portal;

/// <summary>Why the web portal refuses.</summary>
public enum PortalErrorCode
{
    RegisterBadConsumerKey = 10,
    RegisterFailed = 11,
    RegisterInvalidName = 12,
    RegisterInvalidEmail = 13,
    RegisterInvalidPassword = 14,
    RegisterAgbNotAccepted = 15,
    LoginMissingEmail = 100,
    LoginMissingPassword = 101,
    LoginInvalidCredentials = 102,
    LoginSecureActive = 103,
    LoginBlockedAccount = 104,
    ApiWrongMethod = 200,
    ApiInvalid = 201,
    ApiNoService = 202,
    ApiServiceMissing = 203,
    ApiInputJson = 204,
    ApiBadHandler = 205,
    ApiBadMethod = 206,
    LoginAccountBlocked = 245,

    /// <summary>It hasn't said, or there was no answer at all.</summary>
    FailedUnknown = 999,
}
