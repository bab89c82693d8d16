/*
 * Writes header fields into the caller's own dictionary and returns that same dictionary, so that
 * calls can be chained; the authorization and cookie methods both go through AddHeaderField.
 */
using System.Text;

namespace Marvet.Utility;

/// <summary>Adds headers to a web request.</summary>
public static class WWWHeaders
{
    /// <summary>Only ASCII: every other character counts as a question mark.</summary>
    public static string CreateAuthorization(string aUserName, string aPassword) =>
        $"Basic {Convert.ToBase64String(Encoding.ASCII.GetBytes($"{aUserName}:{aPassword}"))}";

    public static IDictionary<string, string> AddAuthorizationHeader(
        this IDictionary<string, string> aHeaders, string aUserName, string aPassword) =>
        aHeaders.AddHeaderField("Authorization", CreateAuthorization(aUserName, aPassword));

    public static IDictionary<string, string> AddCookieHeader(this IDictionary<string, string> aHeaders, string aCookie) =>
        aHeaders.AddHeaderField("Cookie", aCookie);

    public static IDictionary<string, string> AddHeaderField(this IDictionary<string, string> aHeaders, string aFieldName, string aValue)
    {
        // Add, unlike the indexer, doesn't replace: with a Dictionary, a second field of the same
        // name throws.
        aHeaders.Add(aFieldName, aValue);
        return aHeaders;
    }
}
