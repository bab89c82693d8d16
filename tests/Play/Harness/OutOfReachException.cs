using Xunit.Sdk;

namespace Halvorn.Tests.Play.Harness;

/// <summary>The player wants to point at something that is covered, gone or switched off.</summary>
public sealed class OutOfReachException(string message) : XunitException(message);
