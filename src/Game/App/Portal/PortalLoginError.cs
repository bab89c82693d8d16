using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Portal;

/// <summary>A refusal of the web portal.</summary>
[JsonConverter(typeof(PortalLoginErrorConverter))]
public sealed record PortalLoginError(PortalErrorCode ErrorCode, IPortalErrorMessages? ErrorMessages);
