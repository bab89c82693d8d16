/*
 * Checks how refusals of the portal are read from JSON. The code may be a number or a name in any
 * case, and an unknown or missing one becomes FailedUnknown. The error may be text, stripped of
 * its tags, or an object with a message per field. Errors are compared by value.
 */
using Halvorn.Fennic.App.Portal;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Game.Portal;

public sealed class PortalErrorTests
{
    public static TheoryData<string, PortalErrorCode, IPortalErrorMessages?> Answers => new()
    {
        { """{"code": 102}""", PortalErrorCode.LoginInvalidCredentials, null },
        { """{"code": "logininvalidcredentials", "error": "See <a href='x'>our help</a>."}""",
            PortalErrorCode.LoginInvalidCredentials, new PlainPortalErrorMessages("See our help.") },
        { """{"code": 12, "error": {"name": "taken"}}""",
            PortalErrorCode.RegisterInvalidName, new PortalErrorMessages("taken", null, null) },
        { """{"code": 4711}""", PortalErrorCode.FailedUnknown, null },
        { "{}", PortalErrorCode.FailedUnknown, null },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void Refusals_are_understood_in_each_form(string answer, PortalErrorCode code, IPortalErrorMessages? messages) =>
        Assert.Equal(new PortalLoginError(code, messages), JObject.Parse(answer).ToObject<PortalLoginError>());
}
