namespace Marvet.Helper;

/// <summary>A shop for applications.</summary>
/// <param name="Url">Its home page.</param>
/// <param name="Scheme">How links begin that open the shop's own application.</param>
public sealed record AppStoreObject(string Name, string Url, string Scheme);
