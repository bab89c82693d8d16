using System.Runtime.InteropServices;

namespace Halvorn.Engine.Timing;

/// <summary>Which threads go first when there are more than processors.</summary>
internal static partial class Precedence
{
    private const int OneThread = 0, Caller = 0, Backward = 10;

    /// <summary>From now on the calling thread lets others go first.</summary>
    public static void StepBack()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        // On Linux the line above changes nothing.
        if (OperatingSystem.IsLinux()) _ = SetPriority(OneThread, Caller, Backward);
    }

    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetPriority(int kind, int which, int priority);
}
