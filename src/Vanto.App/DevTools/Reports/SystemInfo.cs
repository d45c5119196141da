/*
 * Gathers what a bug report says about the device, and can list the same fields as text. Default
 * reads the current device and graphics facts anew at each call and copies them into a fresh
 * value, which DevUI.Create puts into the report. GetFields finds the fields by reflection, so a
 * new public field appears in its text by itself, but keeps its type's default until Default sets
 * it.
 */
using System.Reflection;

namespace VantoDebug.Json;

/// <summary>The device that a report comes from. The names and the order of the fields are those of the JSON.</summary>
public struct SystemInfo
{
    public string deviceType, deviceName, deviceModel, deviceUniqueIdentifier, operatingSystem, deviceSystemVersion, deviceGeneration;
    public string graphicsDeviceName;
    public int graphicsDeviceID;
    public string graphicsDeviceType, graphicsDeviceVendor;
    public int graphicsDeviceVendorID;
    public string graphicsDeviceVersion;
    public int graphicsMemorySize;
    public bool graphicsMultiThreaded;
    public int graphicsShaderLevel, supportedRenderTargetCount;
    public bool supports2DArrayTextures, supports3DTextures, supportsAccelerometer, supportsAudio, supportsComputeShaders;
    public bool supportsGyroscope, supportsImageEffects, supportsInstancing, supportsLocationService, supportsMotionVectors;
    public bool supportsRawShadowDepthSampling, supportsRenderToCubemap, supportsSparseTextures, supportsVibration;

    /// <summary>This device. OpenGL tells neither the ids of a card nor its memory, so these stay 0.</summary>
    public static SystemInfo Default
    {
        get
        {
            // A shader level of 0 turns off the four features taken from hasCard: array textures,
            // 3D textures, instancing and raw shadow depth. Image effects and cubemap rendering
            // are reported as true whatever the card.
            var (device, card) = (DeviceFacts.Current, GraphicsFacts.Current);

            // Every card that can show the game has what depends on this.
            var hasCard = card.ShaderLevel > 0;
            // Fields not set here keep their type's default, so graphicsMultiThreaded and
            // supportsMotionVectors are false. The two empty strings are set because an unset
            // string would be null.
            return new()
            {
                deviceType = device.Kind,
                deviceName = device.Name,
                deviceModel = device.Model,
                deviceUniqueIdentifier = device.UniqueId,
                operatingSystem = device.SystemName,
                deviceSystemVersion = "",
                deviceGeneration = "",
                graphicsDeviceName = card.Name,
                graphicsDeviceType = card.Interface,
                graphicsDeviceVendor = card.Vendor,
                graphicsDeviceVersion = card.Version,
                graphicsShaderLevel = card.ShaderLevel,
                supportedRenderTargetCount = card.TargetCount,
                supports2DArrayTextures = hasCard,
                supports3DTextures = hasCard,
                supportsAccelerometer = device.HasAccelerometer,
                supportsAudio = DeviceFacts.HasSound,
                supportsComputeShaders = card.HasComputeShaders,
                supportsGyroscope = device.HasGyroscope,
                supportsImageEffects = true,
                supportsInstancing = hasCard,
                supportsLocationService = device.HasLocation,
                supportsRawShadowDepthSampling = hasCard,
                supportsRenderToCubemap = true,
                supportsSparseTextures = card.HasSparseTextures,
                supportsVibration = device.HasVibration,
            };
        }
    }

    /// <summary>All fields with their names, for the log.</summary>
    public readonly string GetFields()
    {
        // A lambda in a struct cannot use "this", so the query reads a boxed copy, made once for
        // all fields.
        object record = this;
        var fields = typeof(SystemInfo).GetFields(BindingFlags.Public | BindingFlags.Instance);
        // A field takes two lines, its name and then a tab with its value; a null string leaves
        // just the tab.
        return $"System Info:{string.Concat(fields.Select(field => $"\n{field.Name}:\n\t{field.GetValue(record)}"))}";
    }
}
