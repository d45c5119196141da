namespace Nestwick.Rigs.Behaviours;

/// <summary>The level of the drink in a cup, which is full until somebody empties it.</summary>
public sealed class FillingCup : Component
{
    /// <summary>The shortest time that filling takes.</summary>
    public const float MIN_DURATION = 0.01f;

    /// <summary>The drink, with its origin on the cup's floor.</summary>
    [Authored] internal Transform? m_FillTransform;

    /// <summary>The level from 0 to 1; a cup that shows no drink counts as full.</summary>
    public float Progress
    {
        get => m_FillTransform?.LocalScale.Y ?? 1f;
        set => m_FillTransform?.LocalScale = m_FillTransform.LocalScale with { Y = value };
    }

    /// <summary>Whether there is room for more.</summary>
    public bool NotFull => Progress < 1f;

    /// <summary>Lets the level rise from where it is, at a pace that fills an empty cup in some seconds.</summary>
    public void StartFilling(float duration)
    {
        if (!NotFull) return;
        StopFilling();
        StartRoutine(Fill(MathF.Max(MIN_DURATION, duration)));
    }

    /// <summary>Leaves the level where it is.</summary>
    public void StopFilling() => StopAllRoutines();

    private IEnumerator Fill(float duration)
    {
        for (var timer = Progress * duration; NotFull; timer += FrameClock.Delta)
        {
            Progress = Maths.Clamp01(timer / duration);
            yield return null;
        }
    }
}
