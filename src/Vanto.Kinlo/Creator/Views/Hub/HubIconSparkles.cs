/*
 * Keeps an icon's sparkles running from Show until Hide, which the end of a touch also calls.
 * IsVisible holds what is wanted, not what the emitter does: OnDisabled stops the emitter but
 * leaves the flag, so that OnEnabled can start it again. Show and Hide also move the layers to the
 * target that SetLayer gave them and back, so SetLayer belongs before Show.
 */
using VantoCore.Depth;
using VantoKinlo.Utils;
using VantoTouch;

namespace VantoKinlo.Creator.Views;

/// <summary>Lets an icon sparkle until it is tapped.</summary>
public sealed class HubIconSparkles : Component, IViewContentExpansion
{
    /// <summary>The sparkles.</summary>
    [Authored] public ParticleEmitter? ParticleEmitter;

    [Authored] internal LayerDepthUpdater[] m_LayersToUpdate = [];

    public bool IsVisible { get; private set; }

    private LayerDepthUpdater[] LayersToUpdate =>
        m_LayersToUpdate.Length > 0 ? m_LayersToUpdate : m_LayersToUpdate = [.. Object.GetAllInChildren<LayerDepthUpdater>(true)];

    public void Show()
    {
        // Keeps the moves to the target layer and back in pairs when Show is called twice.
        if (IsVisible) return;
        IsVisible = true;
        UpdateParticleLayers(setToTargetLayer: true);
        // On an inactive icon the start is left to OnEnabled, which goes by IsVisible.
        if (Object.ActiveInHierarchy) ParticleEmitter.OrNull()?.Play();
    }

    public void Hide()
    {
        if (!IsVisible) return;
        ParticleEmitter.OrNull()?.Stop();
        IsVisible = false;
        UpdateParticleLayers(setToTargetLayer: false);
    }

    public void OnTouchUp(Touch touch) => Hide();

    public void SetLayer(Layer layer)
    {
        foreach (var updater in LayersToUpdate) updater.SetDepthTarget(layer);
    }

    protected override void OnEnabled()
    {
        if (IsVisible && ParticleEmitter.OrNull() is { IsEmitting: false } sparkles) sparkles.Play();
    }

    protected override void OnDisabled()
    {
        if (IsVisible) ParticleEmitter.OrNull()?.Stop();
    }

    private void UpdateParticleLayers(bool setToTargetLayer)
    {
        foreach (var updater in LayersToUpdate)
        {
            if (setToTargetLayer) updater.AddToTargetLayer();
            else updater.AddToPreviousLayer();
            (updater.Transform.LocalScale, updater.Transform.Rotation) = (Vector3.One, Quaternion.Identity);
        }
    }
}
