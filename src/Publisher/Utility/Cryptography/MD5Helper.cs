using System.Security.Cryptography;
using System.Text;

namespace Marvet.Utility;

/// <summary>MD5 in lower-case hexadecimal digits.</summary>
public static class MD5Helper
{
    /// <summary>Of the text in ASCII: every other character counts as a question mark.</summary>
    public static string CalculateHash(string text) => CalculateHash(Encoding.ASCII.GetBytes(text));

    public static string CalculateHash(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}
