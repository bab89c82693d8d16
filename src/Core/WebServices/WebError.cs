/*
 * Carries a failure's details; WebLogger writes Message and Data, not Code.
 */
namespace Halvorn.Core.WebServices;

/// <summary>Why a call failed.</summary>
public sealed class WebError
{
    public string? Message { get; set; }
    public int Code { get; set; }
    public object?[]? Data { get; set; }
}
