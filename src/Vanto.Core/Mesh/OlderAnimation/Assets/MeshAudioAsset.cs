namespace VantoEngine;

/// <summary>The sounds of a <see cref="MeshAnimationAsset"/>, by the frame that starts them.</summary>
public sealed class MeshAudioAsset : Asset
{
    [Authored] internal List<MeshAudioAssetBinding>? m_BindingList;

    private Dictionary<int, MeshAudioAssetBinding>? m_BindingDictionary;

    /// <summary>A copy of a frame's sounds; none if nothing is bound to it.</summary>
    public SoundClip?[]? GetAudioClips(int frame) =>
        UpdateBindingDictionary().TryGetValue(frame, out var binding) ? [.. binding.AudioClips ?? []] : null;

    /// <summary>The frames that something is bound to, in order.</summary>
    public int[] GetFrames() => [.. UpdateBindingDictionary().Keys.Order()];

    /// <summary>Binds a sound to a frame; false if it is bound there already.</summary>
    public bool AddAudioClip(int frame, SoundClip? clip)
    {
        var bindings = UpdateBindingDictionary();
        if (!bindings.TryGetValue(frame, out var binding)) bindings[frame] = binding = new() { Frame = frame };

        var clips = binding.AudioClips ??= [];
        if (clips.Contains(clip)) return false;
        clips.Add(clip);
        UpdateBindingList();
        return true;
    }

    /// <summary>Takes a sound from a frame; false if it was not bound there.</summary>
    public bool RemoveAudioClip(int frame, SoundClip? clip)
    {
        var bindings = UpdateBindingDictionary();
        if (bindings.GetValueOrDefault(frame)?.AudioClips is not { } clips || !clips.Remove(clip)) return false;
        if (clips.Count == 0) bindings.Remove(frame);
        UpdateBindingList();
        return true;
    }

    /// <summary>Forgets all sounds.</summary>
    public void Clear() => (m_BindingDictionary, m_BindingList) = (null, null);

    private Dictionary<int, MeshAudioAssetBinding> UpdateBindingDictionary()
    {
        if (m_BindingDictionary is not null) return m_BindingDictionary;
        m_BindingDictionary = [];
        foreach (var binding in m_BindingList ?? []) m_BindingDictionary[binding.Frame] = binding;
        return m_BindingDictionary;
    }

    private void UpdateBindingList() => m_BindingList = m_BindingDictionary?.Values.ToList();
}
