using System.Collections.Concurrent;

namespace Engine;

/// <summary>The frame, and the life of a run around it. Every host drives this one loop.</summary>
public static class GameLoop
{
    private static readonly ConcurrentQueue<(int Run, Action Work)> s_Posted = new();

    private static bool s_IsStepping;

    /// <summary>Whether a host is running the game, as opposed to the studio building it.</summary>
    public static bool IsPlaying => Host.Current is not null;

    /// <summary>Whether the run has begun to end; nothing that outlives scenes should be made any more.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Whether the window is minimised.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>Whether the window has the keyboard.</summary>
    public static bool IsFocused { get; private set; } = true;

    /// <summary>Counts the runs of this process.</summary>
    internal static int Run { get; private set; }

    /// <summary>Hands work from any thread to the main thread, which does it at the start of its next frame.</summary>
    public static void Post(Action work) => s_Posted.Enqueue((Run, work));

    /// <summary>Runs one frame.</summary>
    internal static void Step(float realSeconds)
    {
        if (s_IsStepping) throw new InvalidOperationException("A frame cannot be stepped from inside a frame.");
        s_IsStepping = true;
        try
        {
            RunFrame(realSeconds);
        }
        finally
        {
            s_IsStepping = false;
        }
    }

    internal static void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        Schedule.Broadcast(Callbacks.Paused, paused);
        if (paused) Preferences.Save();

        // No frame may follow to tell the mixer.
        SoundSystem.Update(0f);
    }

    internal static void SetFocused(bool focused)
    {
        if (IsFocused == focused) return;
        IsFocused = focused;
        Schedule.Broadcast(Callbacks.Focused, focused);
    }

    /// <summary>Tells everything that the game ends, destroys it, and leaves the process ready for another run.</summary>
    internal static void EndRun()
    {
        IsQuitting = true;
        Schedule.Broadcast(Callbacks.Quit);
        foreach (var scene in World.Top.Transform.Children.ToArray())
        {
            foreach (var top in scene.Children) top.Destroy();
        }

        Destruction.Flush();
        World.Top.DestroyNow();
        Destruction.Flush();
        Schedule.RunFirstFrames();
        Sweep();

        SoundSystem.Reset();
        ContentLibrary.Current.Close();
        Preferences.Save();
        AppFolders.RemoveSandbox();
        FrameClock.Reset();
        IsQuitting = false;
        IsPaused = false;
        IsFocused = true;
        Run++;
    }

    private static void RunFrame(float realSeconds)
    {
        FrameClock.Advance(realSeconds);
        while (FrameClock.TakeFixedStep()) Schedule.FixedStep.Run();
        RunPosted();
        Input.Read();
        Schedule.Input.Run();

        Schedule.RunFirstFrames();
        Schedule.Frame.Run();
        RoutineScheduler.RunDue();
        Schedule.AfterUpdate.Run();
        GuiSystem.Current.RunFrame();
        Destruction.Flush();

        SoundSystem.Update(realSeconds);
        Host.Current?.Present();

        RoutineScheduler.RunEndOfFrame();
        Destruction.Flush();
        Sweep();
    }

    private static void RunPosted()
    {
        for (var left = s_Posted.IsEmpty ? 0 : s_Posted.Count; left > 0 && s_Posted.TryDequeue(out var posted); left--)
        {
            if (posted.Run == Run) Guarded.Run(posted.Work);
        }
    }

    private static void Sweep()
    {
        Schedule.Sweep();
        RoutineScheduler.Sweep();
    }
}
